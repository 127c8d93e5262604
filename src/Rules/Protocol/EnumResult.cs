namespace Msg;

/// <summary>The result of a check: a code, of which 0 means success.</summary>
public readonly record struct EnumResult<T>(T ResultCode) where T : struct, Enum
{
    public bool IsSuccess => EqualityComparer<T>.Default.Equals(ResultCode, default);

    public static implicit operator EnumResult<T>(T code) => new(code);
}
