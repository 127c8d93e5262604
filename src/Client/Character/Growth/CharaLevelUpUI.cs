/*
 * Shows a hero's level and a gauge for the mana still to go, and plays the level-up on them.
 * Refresh sets the resting state, and OnStrength fills the gauge before it calls grow, which leads
 * back to Refresh with the new level.
 */
using Game.UI;

namespace Game.Character;

/// <summary>The level, and the mana that the next one costs.</summary>
public sealed class CharaLevelUpUI : CharaStrengthUIBase
{
    /// <summary>The seconds that the animation of a new level takes.</summary>
    public const double StrengthTime = FillTime + FlashTime;

    const float FillTime = .2f, FlashTime = .1f, GaugeHeight = 76;

    Label levelText = null!, expText = null!;
    Gauge gauge = null!;
    Node expInfo = null!, symbol = null!;
    int requiredExp;

    protected override void Build()
    {
        float width = Node.Size.X - 120;
        levelText = Node.Add("Level").FromTop(60, 44, width, 90).AddLabel(Styles.Huge);
        gauge = Node.Add("Gauge").FromTop(60, 166, width, GaugeHeight).Add<Gauge>();
        expInfo = gauge.Node.Add("Exp").FromTop(0, 0, width, GaugeHeight);
        expText = expInfo.Add("Num").FromTop(56, 0, width - 56, GaugeHeight).AddLabel(Styles.LightLarge);
        symbol = expInfo.Add("Symbol");
        symbol.AddSketch(Symbols.Mana);
    }

    public override void Refresh(CharaData chara)
    {
        int maxLevel = Player.GetCharaMaxLevel(chara);
        levelText.Text = CharaTexts.Level(chara.Level, maxLevel);
        requiredExp = Player.Tables.Chara.GetCharaLevelUpInfo(chara.Level)?.ReqiredCardExp ?? 0;
        expInfo.Active = chara.Level < maxLevel;
        // Below the maximum the gauge starts empty with the full cost on it. At the maximum it is
        // full, and its text and symbol are hidden.
        OnUpdate(expInfo.Active ? 0 : 1);
    }

    public override IEnumerator<Wait> OnStrength(CharaSpineStrength spine, Action grow)
    {
        SoundEffects.Play("evt_buildup");
        yield return Host.Tweens.Start(this, 0, 1, FillTime, OnUpdate).With(Eases.Linear);
        spine.Burst("level");
        // Called only when the gauge is full, because the refresh that it causes empties the gauge
        // for the next level.
        grow();
        levelText.Node.DoPop(1.25f, .25);
        yield return spine.SpineFlashing(FlashTime);
    }

    void OnUpdate(float value)
    {
        gauge.Value = value;
        // Counts down as the gauge fills: with a cost of 200 and a value of .25, 150 is left. The
        // cast drops fractions.
        expText.Text = Localize("Label_growth_to_go", (int)(requiredExp - requiredExp * value));
        // The text changes width while it counts down, so the symbol is placed again on each step.
        symbol.At((expInfo.Size.X - expText.PreferredSize.X) / 2 - 8, GaugeHeight / 2, 64, 64);
    }
}
