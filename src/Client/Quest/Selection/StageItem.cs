/*
 * Shows one quest as a row that can be pressed, with a separate info button. Build makes the
 * widgets and attaches the handlers once; Setup then stores the quest with its callbacks and
 * derives the texts, stars, rosette and new mark from the player's state. The handlers read the
 * stored fields, so a row can be given another quest by calling Setup again.
 */
namespace Game.Quest;

/// <summary>A quest in the list of its area, with its cost and the player's result.</summary>
public sealed class StageItem : ListCell
{
    public const float Height = 168;

    PressArea item = null!;
    Label stageName = null!, stamina = null!;
    Sketch light = null!, stars = null!;
    Node cost = null!;
    NewMark newMark = null!;
    Picture state = null!;
    IQuestRecord record = null!;
    Action<IQuestRecord>? onClick, onInfo;

    protected override void Build()
    {
        float width = Node.Size.X;
        var face = Node.Add(TargetNames.Attention).FromTop(0, 0, width, Height);
        light = face.AddSketch(new Halo(Row.Radius));
        face.AddSketch(new Row());
        item = face.Add<PressArea>();
        item.OnClickExt(() => onClick?.Invoke(record), UiSound.Select);
        // The name ends at width - 264, just left of the rosette, whose edge is at width - 258.
        stageName = face.Add("Name").FromTop(36, 20, width - 300, 64).AddLabel(Styles.Large.Left());
        stars = face.Add("Stars").FromTop(34, 89, 168, 56).AddSketch();
        cost = face.Add("Cost").FromTop(0, 0, 160, 58);
        cost.Add("Icon").FromTop(0, 0, 58, 58).AddSketch(Symbols.Stamina);
        stamina = cost.Add("Num").FromTop(58, 0, 100, 58).AddLabel(Styles.Large.Left());
        state = face.Add("Rosette").At(width - 200, 80, 116, 116).Add<Picture>();
        newMark = face.Add("New").At(width - 200, Height / 2).Add<NewMark>();
        // The info button belongs to the row's node and not to the face, which is the press area
        // for the quest itself.
        Node.Add("ButtonInfo").At(width - 76, Height / 2).Add<InfoButton>().OnClickExt(() => onInfo?.Invoke(record), UiSound.Select);
    }

    public void Setup(IQuestRecord quest, Action<IQuestRecord> onClick, Action<IQuestRecord> onInfo)
    {
        record = quest;
        this.onClick = onClick;
        this.onInfo = onInfo;
        var status = quest.GetState(Player);
        stageName.Text = Localize(quest.NameId);
        stamina.Text = $"{quest.Stamina}";
        stars.Drawing = QuestLooks.StarsOf(quest);
        // Without stars the cost moves to the left edge at 28; with them it starts at 232, clear
        // of the stars, which end at 202.
        cost.FromTop(stars.Drawing is null ? 28 : 232, 88, cost.Size.X, cost.Size.Y);
        state.ShowRosette(status == QuestState.Clear, status == QuestState.Complete);
        // Only a quest of a normal area without any result is marked as new; the label below
        // follows the same condition through light.Active.
        light.Active = status == QuestState.None && quest is NormalAreaQuestRecord;
        newMark.Text = light.Active ? Localize("Label_new") : "";
        CommandStepService.Offer(item.Node);
    }
}
