using Game.Protocol;

namespace Game.Net;

static class ResultText
{
    /// <summary>Why a request failed, in the player's words.</summary>
    public static string Of(Result result, string rtext) => Localize(rtext switch
    {
        ReplyTexts.SaveFailed => "SaveFailed",
        ReplyTexts.PlayerUnreadable => "SaveUnreadable",
        _ => result.ToString(),
    });
}
