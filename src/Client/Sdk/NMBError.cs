namespace Game.Sdk;

/// <summary>Why the account service has named no player.</summary>
/// <param name="Underlying">The service's own code, an HTTP status, or one of those below.</param>
/// <param name="Cause">What was thrown on the way, if anything.</param>
public sealed record NMBError(string Code, string Situation, int Underlying, Exception? Cause = null)
{
    const int NotReached = 4000, NotReadable = 5001;
    const string OfService = "10", OfClient = "20";

    public static NMBError Status(int status) => new("110101", OfClient, status);
    public static NMBError Connection(Exception cause) => new("110102", OfClient, NotReached, cause);
    public static NMBError Unreadable(Exception cause) => new("110103", OfClient, NotReadable, cause);
    public static NMBError Refused(int code) => new("110104", OfService, code);
    public static NMBError WrongSign() => new("110105", OfClient, NotReadable);

    public string GetReadableUniqueCode() => $"{Code}-{Underlying}";
}

public sealed class NMBException(NMBError error) : Exception($"{error.GetReadableUniqueCode()} {error.Cause?.Message}".TrimEnd(), error.Cause)
{
    public NMBError Error => error;
}
