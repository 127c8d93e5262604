using Game.Protocol;

namespace Game.Net;

static class ResultText
{
    /// <summary>Why a request failed, in the player's words.</summary>
    public static string Of(Result result, string rtext) => Localize(rtext == ReplyTexts.SaveFailed ? "SaveFailed" : result.ToString());
}
