namespace Msg;

static class Results
{
    /// <summary>Combines two checks, and returns the result of the first one that fails.</summary>
    public static Result Then(this Result first, Result second) => first != Result.Ok ? first : second;
}
