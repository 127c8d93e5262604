/*
 * Turns a difficulty into a header button and reports presses with that number, while the list's
 * owner decides what is folded and calls Setup again with the new state.
 */
namespace Game.Quest;

/// <summary>The header above the quests of one difficulty. A press on it folds or unfolds them.</summary>
public sealed class DifficultyItem : ListCell
{
    public const float Height = Look.Touch;
    const int Hard = 4;

    static readonly string[] Names = ["EASY", "NORMAL", "CHALLENGING", "HARD", "VERY HARD"];
    static readonly SKColor HardColor = Art.Ink.Hex("c8506a");

    SectionButton btn = null!;
    int difficulty;
    Action<int>? onClick;

    protected override void Build()
    {
        btn = Node.Add("Button").FromTop(0, 0, Node.Size.X, Height).Add<SectionButton>();
        // The handler is attached once and reads the fields at the press, so it follows the latest
        // Setup.
        btn.OnClickExt(() => onClick?.Invoke(difficulty), UiSound.Select);
    }

    public void Setup(int difficulty, bool isOpen, Action<int> onClick)
    {
        this.difficulty = difficulty;
        this.onClick = onClick;
        // Difficulty 1 gives EASY and 5 gives VERY HARD; 0 or 6 lies outside the array and gives
        // an empty text.
        btn.Text = Names.ElementAtOrDefault(difficulty - 1) ?? "";
        btn.IsOpen = isOpen;
        if (difficulty >= Hard) btn.Tint = HardColor;
    }
}
