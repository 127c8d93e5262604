namespace Msg;

static class Results
{
    /// <summary>Joins two checks: the first that refuses decides.</summary>
    public static Result Then(this Result first, Result second) => first != Result.Ok ? first : second;
}
