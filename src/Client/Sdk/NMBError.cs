using Game.Protocol;

namespace Game.Sdk;

/// <summary>The reason why the account service has not returned a player.</summary>
/// <param name="Underlying">The service's own code, an HTTP status, or one of the codes below.</param>
/// <param name="Cause">The exception that caused it, if any.</param>
public sealed record NMBError(string Code, string Situation, int? Underlying = null, Exception? Cause = null)
{
    public const int NotReached = 4000, NotReadable = 5001;
    const string OfService = "10", OfClient = "20";

    public static NMBError NoneError { get; } = new("0", "");

    /// <summary>Whether the account service has refused for this reason.</summary>
    public bool Is(AccountError refusal) => Situation == OfService && Underlying == (int)refusal;

    /// <summary>What the player can do about it.</summary>
    public string Suggestion { get; init; } = "";

    public static NMBError Failed(int code, Exception? cause) =>
        new(code switch { NotReached => "110102", NotReadable => "110103", _ => "110101" }, OfClient, code, cause);

    public static NMBError Refused(int code) => new("110104", OfService, code);
    public static NMBError WrongSign() => new("110105", OfClient, NotReadable);

    public string GetReadableUniqueCode() => Underlying is null ? Code : $"{Code}-{Underlying}";
}

public sealed class NMBException(NMBError error) : Exception($"{error.GetReadableUniqueCode()} {error.Cause?.Message}".TrimEnd(), error.Cause)
{
    public NMBError Error => error;
}
