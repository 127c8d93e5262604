namespace Msg;

/// <summary>How something was decided: a code of which 0 means yes.</summary>
public readonly record struct EnumResult<T>(T ResultCode) where T : struct, Enum
{
    public bool IsSuccess => EqualityComparer<T>.Default.Equals(ResultCode, default);

    public static implicit operator EnumResult<T>(T code) => new(code);
}
