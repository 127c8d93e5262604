/*
 * Builds a hero's panel in code and keeps it in step with the hits that are played. Build creates
 * the nodes, gauges and signs, so it has to run before Set, which hands the hero to Bind in the
 * base class and wires the touches. After that the base class drives the view: changes of hit
 * points come back through ShowHp, and changes of mana through ManaMaxVfx. The halo's Active flag
 * doubles as the memory of whether the full gauge is already shown.
 */
using System.Numerics;
using Game.Asset;
using Game.Battle.Effects;
using Game.InGame.Battle;
using Game.Master.Core;
using SkiaSharp;
using Tavix.Asset;
using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Widgets;
using static Art.Ink;
using VoiceType = Game.Master.Core.CharacterTableRecord.VoiceType;

namespace Game.Battle.Views;

/// <summary>One of the player's team: portrait, hit points and mana below the board. A full gauge makes it shine.</summary>
public sealed class DisplayHero : DisplayChara
{
    public const float Width = 192, Height = 204;

    Sketch halo = null!, panel = null!;
    Picture icon = null!;
    Node face = null!;
    PressArea button = null!;

    public BattleHero Hero => (BattleHero)Chara;

    protected override Node EffectRoot => face;
    public override Vector2 VFXPosition(int anchor) => face.CanvasPosition + new Vector2(0, anchor switch { 1 => 60, 2 => -60, _ => 0 });
    /// <summary>Where power comes back to him.</summary>
    public Vector2 ManaPosition => MpBar.Node.CanvasPosition;

    protected override void Build()
    {
        Node.Size = new(Width, Height);
        halo = Node.Add("Halo").FromTop(0, 0, Width, Height).Add<Sketch>();
        halo.Drawing = new Halo(28);
        panel = Node.Add("Panel").FromTop(0, 0, Width, Height).Add<Sketch>();
        face = Node.Add("Face").FromTop(9, 9, Width - 18, 124);
        face.Mask = new(20);
        // The picture is larger than the face, whose mask crops it: 182 wide against 174, so 4
        // hang over on each side, and about 244 high, of which the 124 below the first 52 are
        // seen.
        icon = face.Add("Icon").FromTop(-4, -52, Width - 10, (Width - 10) * 220 / 164f).Add<Picture>();
        HpBar = Node.Add("Hp").FromTop(13, 139, Width - 26, 29).Add<Gauge>();
        HpBar.Color = Look.Life;
        MpBar = Node.Add("Mp").FromTop(13, 178, Width - 26, 13).Add<Gauge>();
        MpBar.Color = Look.Mana;
        Buffs = Node.Add("Buffs").FromTop(14, 14, Width - 28, DisplayBuffs.Size).Add<DisplayBuffs>();
        Target = Node.Add("Target").FromTop(Width / 2 - 48, -64, 96, 96).Add<DisplayTarget>();
        button = Node.Add<PressArea>();
        halo.Active = false;
    }

    public void Set(CoreGameController battle, BattleHero hero)
    {
        panel.Drawing = new HeroPanel((int)hero.Color, false);
        icon.Show(AssetAddress.CharacterThumb(hero.Master));
        Bind(battle, hero);
        // IsBlocked is read at the moment of the tap, not when the handler is set.
        button.OnClickExt(() => { if (!battle.IsBlocked) battle.TapHero(hero.Index); });
        button.LongPresses.Listen(this, _ => battle.OnLongPressBattleChara(hero));
    }

    protected override void ShowHp()
    {
        base.ShowHp();
        // HP falls below 0 when a hit takes more than was left, so the text stops at 0.
        HpBar.Text = $"{Math.Max(0, HP)}";
        face.Grey = HP > 0 ? 0 : 1;
        face.Alpha = HP > 0 ? 1 : .55f;
    }

    public override void Damage(int damage, bool anime)
    {
        // Taken before the base class lowers HP, so that the voice is heard only on the hit that
        // crosses half. With a maximum of 101, a fall from 51 to 50 speaks (102 > 101, then 100 <=
        // 101), and a further hit does not. Doubling HP avoids the rounding of an integer half.
        bool wasWell = HP * 2 > Chara.CalcMaxHp;
        base.Damage(damage, anime);
        if (wasWell && HP * 2 <= Chara.CalcMaxHp) Speak(VoiceType.Damage);
    }

    public void Speak(VoiceType moment) => Battle.PlayVoice(Hero.Master.GetVoice(moment));

    protected override string ManaMaxKey => VfxKey.HeroManaFull(Chara.Color);

    public override void ManaMaxVfx(bool enable)
    {
        // The base class calls this on each mana change while the gauge is full. The halo must
        // therefore be tested before it is set, or the sound would repeat.
        if (enable && !halo.Active) Battle.PlaySE("player_energy_full");
        halo.Active = enable;
        panel.Drawing = new HeroPanel((int)Chara.Color, enable);
        base.ManaMaxVfx(enable);
    }

    sealed record HeroPanel(int Attribute, bool IsReady) : Drawing
    {
        public override float Margin => 8;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            var color = Look.OfAttribute(Attribute);
            ink.Shape(Box(0, 0, width, height, 28), IsReady ? Hex("ffd24a") : Dark(color, .3f), Look.Outline, 6, 3);
            // The same rectangle and corner radius as the face node in Build; change them
            // together, or the frame no longer fits the portrait.
            var face = Box(9, 9, width - 18, 124, 20);
            ink.Stroke(face, Line, 6);
            ink.Fill(face, Down(face.Bounds, Light(color, 1.2f), color));
        }
    }
}
