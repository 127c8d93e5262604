using Game.Utility;

namespace Game.Quest;

/// <summary>The player's stamina, and the time until it is full again.</summary>
public sealed class Resource : Component
{
    /// <summary>The largest number that is shown exactly.</summary>
    const int MaxShown = 999;

    static readonly TextStyle TimeStyle = new(Look.Small, Look.White, Look.Dark);

    ResourceCounter counter = null!;
    Label textRemainTime = null!;
    (long Second, int Stamina)? shown;

    protected override void Build()
    {
        counter = Node.Add("Counter").Add<ResourceCounter>();
        counter.Interactable = false;
        counter.Symbol = Symbols.Stamina;
        counter.HasMore = false;
        textRemainTime = Node.Add("Time").AddLabel(TimeStyle);
    }

    protected override void Arrange()
    {
        counter.Node.FromTop(0, 0, Node.Size.X, ResourceCounter.Height);
        textRemainTime.Node.FromTop(0, ResourceCounter.Height - 1, Node.Size.X, 36);
    }

    /// <summary>Updates the numbers at once, because the node is drawn once before its first frame and would be empty.</summary>
    protected override void OnEnabled() => OnFrame();

    protected override void OnFrame()
    {
        var quest = Player.QuestComp;
        int stamina = quest.QuestStamina;
        var now = (Player.CurrentServerTime / DateTimeEx.OneSecondMilliseconds, stamina);
        if (now == shown) return;
        shown = now;
        int missing = Math.Max(0, quest.MaxQuestStamina - stamina);
        counter.Text = (stamina > MaxShown ? $"<color=#00ff00>+{MaxShown}</color>" : $"{stamina}") + $"/{quest.MaxQuestStamina}";
        long full = quest.QuestStaminaUpdateTime + missing * Player.SystemConst.QuestStaminaRecoveryTime * DateTimeEx.OneSecondMilliseconds;
        textRemainTime.Text = missing == 0 ? "" : CommonFunc.FormatStaminaTimeStr((int)((full - Player.CurrentServerTime) / DateTimeEx.OneSecondMilliseconds));
    }
}
