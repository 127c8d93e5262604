namespace Msg;

public sealed partial class MailDataEx
{
    /// <summary>What the mail brings: kinds, ids and numbers.</summary>
    public List<ObjData> GetAttachments() => RecordText.Read<ObjData>(Attachments);
    public void SetAttachments(IReadOnlyCollection<ObjData> things) => Attachments = RecordText.Write(things);
}
