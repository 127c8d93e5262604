/*
 * Lays out the four buttons in a row at the right edge, each with its label below, and draws their
 * signs. Build must have run before Init attaches the clicks. Refresh then colours three of them
 * through ShowState.
 */
using static Art.Ink;

namespace Game.Story;

partial class ScenixScenarioUI
{
    /// <summary>
    /// Right is the centre of the last button, whose edge is thus Look.Margin from the edge of the
    /// canvas. A pitch of 120 leaves gaps of 16.
    /// </summary>
    const float Size = 104, Pitch = 120, Right = Canvas.Width - Look.Margin - Size / 2;

    static readonly Symbol Forward = new SpeedSign(SKColors.White);

    /// <summary>
    /// Forward stands above this sign, which paints it, because static fields are initialized in
    /// textual order.
    /// </summary>
    static readonly Symbol ToTheEnd = Symbol.Of(ink => ink.At(-6, 0, () =>
    {
        Forward.Paint(ink);
        var bar = Box(34, -28, 11, 56, 4);
        ink.Stroke(bar, Line, 8);
        ink.Fill(bar, SKColors.White);
    }, .9f));

    IconButton autoBtn = null!, forwardBtn = null!, skipBtn = null!, soundBtn = null!;

    protected override void Build()
    {
        autoBtn = Add("ButtonAuto", Right - 3 * Pitch, new AutoSign(SKColors.White), "Label_story_auto");
        forwardBtn = Add("ButtonForward", Right - 2 * Pitch, Forward, "Label_story_fast");
        skipBtn = Add("ButtonSkip", Right - Pitch, ToTheEnd, "Label_story_skip");
        soundBtn = Add("ButtonSound", Right, Symbols.Speaker, "Label_story_sound");
    }

    IconButton Add(string name, float x, Symbol sign, string textId)
    {
        var button = IconButton.Make(Node, name, Role.Tool, sign);
        button.Node.At(x, 84, Size, Size);
        Node.Add(name + "Name").At(x, 160, Pitch - 6, 40).AddLabel(Styles.LightSmall, Localize(textId));
        return button;
    }

    static void ShowState(IconButton button, bool isOn) => button.Role = isOn ? Role.Primary : Role.Tool;
}
