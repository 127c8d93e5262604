namespace Msg;

public sealed partial class MailDataEx
{
    /// What the mail brings: kinds, ids and numbers.
    public List<ObjData> GetAttachments() => RecordText.Read<ObjData>(Attachments);
    public void SetAttachments(IReadOnlyCollection<ObjData> things) => Attachments = RecordText.Write(things);
}
