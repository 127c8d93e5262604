/*
 * Keeps two buttons for its whole life and shows as many as there are draws or choices. Both
 * InitGachaBtn overloads let UpdateLayout show, place and rank the buttons, then fill them in
 * order. A list may have at most two entries, because a third would find no button.
 */
namespace Game.Gacha;

/// <summary>One or two draw buttons, centred in the row. The last one is the main action.</summary>
public sealed class GachaButtonRow : Component
{
    const float ButtonWidth = 490, LoneWidth = 540, Gap = 28;

    GachaButton[] buttons = null!;

    public GachaButton First => buttons[0];

    protected override void Build() => buttons = [Node.Add("ButtonDraw1").Add<GachaButton>(), Node.Add("ButtonDraw2").Add<GachaButton>()];

    public void InitGachaBtn(GachaData gachaData, bool showFreeGachaCountdown, Action<GachaDraw> onGacha)
    {
        var draws = GachaUtility.GetDraws(Player, gachaData);
        UpdateLayout(draws.Count);
        foreach (var (i, draw) in draws.Index()) buttons[i].Set(gachaData, draw, showFreeGachaCountdown, () => onGacha(draw));
    }

    public void InitGachaBtn(params (string Text, string ExtraText, Action OnPress)[] choices)
    {
        UpdateLayout(choices.Length);
        foreach (var (i, choice) in choices.Index()) buttons[i].Set(choice.Text, choice.ExtraText, choice.OnPress);
    }

    /// <summary>Keeps clicks that were meant for the previous screen from starting a draw.</summary>
    public void IgnoreHastyClicks()
    {
        foreach (var button in buttons) button.IgnoreHastyClicks();
    }

    /// <summary>
    /// Hides both buttons but leaves their contents, which the next InitGachaBtn replaces.
    /// </summary>
    public void Clear() => UpdateLayout(0);

    void UpdateLayout(int count)
    {
        float width = count == 1 ? LoneWidth : ButtonWidth;
        foreach (var (i, button) in buttons.Index())
        {
            button.Node.Active = i < count;
            // Offsets are counted from the middle of the list: two buttons stand 259 to the left
            // and right of the centre, (490 + 28) / 2, and a lone one stands on it.
            button.Node.At(Node.Size.X / 2 + (i - (count - 1) / 2f) * (width + Gap), Node.Size.Y / 2, width, Node.Size.Y);
            button.Role = i == count - 1 ? Role.Primary : Role.Secondary;
        }
    }
}
