namespace Msg;

public sealed partial class MailDataEx
{
    /// <summary>What the mail brings: kinds, ids and numbers.</summary>
    public List<ObjData> GetAttachments() => RecordText.Read<ObjData>(Attachments).FindAll(thing => thing.Type != ObjType.Unknown);
    public void SetAttachments(IReadOnlyCollection<ObjData> things) => Attachments = RecordText.Write(things);
}
