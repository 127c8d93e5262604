using Game.Protocol;

namespace Game.Net;

static class ResultText
{
    /// <summary>Returns the text that tells the player why a request has failed.</summary>
    public static string Of(Result result, string rtext) => Localize(rtext switch
    {
        ReplyTexts.SaveFailed => "SaveFailed",
        ReplyTexts.PlayerUnreadable => "SaveUnreadable",
        _ => result.ToString(),
    });

    /// <param name="rtext">The text that the server has sent with its result code.</param>
    public static void LogRefusal(ICmd cmd, Result result, string rtext = "")
    {
        string text = rtext == "" ? GetErrorMessage(result) : rtext;
        GameHost.Current.Log.Warn($" *** {result} *** {cmd.Descriptor.Name}: {text.ReplaceLineEndings(" ")}");
    }
}
