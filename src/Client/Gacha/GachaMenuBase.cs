namespace Game.Gacha;

/// <summary>A screen of the summons. Each has an opaque background of its own.</summary>
public abstract class GachaMenuBase : MenuUIBase
{
    protected static bool IsTutorial => GachaUtility.IsTutorialGacha(Player);

    protected override bool BlursScene => false;

    /// <summary>Leaves the screen, like its Back or Skip button. The back key does the same.</summary>
    internal abstract void Leave();

    protected GelButton AddSkipButton()
    {
        var button = Node.Add("ButtonSkip").FromTop(824, Look.Margin, 220, GelButton.Small).AddButton(Role.Tool, Localize("Label_summon_skip"));
        button.Symbol = new SpeedSign(Look.White);
        button.OnClickExt(Leave, UiSound.Select);
        return button;
    }
}
