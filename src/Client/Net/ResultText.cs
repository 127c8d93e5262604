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

    /// <param name="rtext">What the server has said beside its code.</param>
    public static void LogRefusal(ICmd cmd, Result result, string rtext = "") =>
        GameHost.Current.Log.Warn($" *** {result} *** {cmd.Descriptor.Name}: {(rtext == "" ? GetErrorMessage(result) : rtext)}");
}
