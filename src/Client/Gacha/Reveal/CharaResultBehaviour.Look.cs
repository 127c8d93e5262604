/*
 * Builds the screen that reveals one hero, and the timeline that moves it. Build makes the nodes
 * once, and SetUpHero clears and refills them for the next hero, reading hero, currRarity and
 * shardCount, which must be set before. The timeline then lets a white shape grow out of the light
 * and land, and calls methods at the moments for sound, colours and stars. ShowArrival, AddStar
 * and ShowGainedShine add effects and stars under nodes that SetUpHero empties again.
 */
using static Art.Ink;

namespace Game.Gacha;

partial class CharaResultBehaviour
{
    /// <summary>
    /// LightY is the common centre of the rays, glow, aura and arrival effect. Feet is the floor on
    /// which the stand lands, with the shadow 6 below it.
    /// </summary>
    const float Middle = Canvas.Width / 2, LightY = 820, Feet = 1290, FigureHeight = 980, StarSize = 130, GainMiddle = 212, GainScale = 1.3f;
    /// <summary>When the white shape gets its colours, and when the stars begin, in seconds.</summary>
    const float Colours = .55f, StarsBegin = .85f;

    /// <summary>
    /// SetUpHero picks one ground and the aura that belongs to it: rainbow for the best heroes,
    /// otherwise rare from RareStars upwards, otherwise plain.
    /// </summary>
    static readonly Sky PlainGround = new(Hex("4f8fe0"), Hex("8fd0f4"), Hex("d0f0e0"));
    static readonly Sky RareGround = new(Hex("ff9448"), Hex("ffcf62"), Hex("ffe9c8"));
    static readonly Sky RainbowGround = new(Hex("ff9fd0"), Hex("ffd890"), Hex("a8f0c8"), Hex("8fc8ff"), Hex("c8a0ff"));
    static readonly SKColor Dusk = Hex("2b2a72"), PlainAura = Hex("4fc0ff"), RareAura = Hex("ffc93c"), RainbowAura = Hex("ff6fd0");

    Timeline animator = null!;
    Sketch ground = null!, aura = null!, nameplate = null!, attribute = null!;
    TurningRays rays = null!;
    Fill dusk = null!, flash = null!;
    Node confetti = null!, shadow = null!, stand = null!, stars = null!, portrait = null!;
    FigureView figure = null!;
    EffectView arrival = null!;
    Label charaName = null!, charaCv = null!, shardText = null!;
    GainMark starGain = null!;
    ShardIcon shard = null!;
    AssetSlot<Sprite> shardPicture = null!;

    protected override void Build()
    {
        ground = Node.AddBackdrop(PlainGround);
        rays = Node.Add("Rays").At(Middle, LightY).Add<TurningRays>();
        Node.Add("Light").At(Middle, LightY, 1080, 1080).AddSketch(new Glow(Look.White.WithAlpha(230)));
        dusk = Node.Add("Dusk").CoverCanvas().AddBackdrop(Dusk);
        aura = Node.Add("Aura").At(Middle, LightY, 1000, 1000).AddSketch();
        // The timeline scales the aura up to 2.4, which makes it 2400 wide, far beyond its own
        // box.
        aura.Overflows = true;
        Twinkle.Scatter(Node, (130, 330, 130), (930, 430, 160), (90, 880, 110), (990, 900, 116), (760, 220, 90), (200, 1200, 80));
        arrival = Node.Add("Arrival").At(Middle, LightY).Add<EffectView>();
        arrival.Node.Scale = new(2.2f);
        arrival.Overflows = true;
        confetti = Node.Add("Confetti").At(Middle, LightY);
        shadow = Node.Add("Shadow").At(Middle, Feet + 6, 480, 84);
        shadow.AddSketch(new FootShadow());
        // The figure stands at the origin of this node, so scaling the stand keeps the feet in
        // place and lets the body grow upwards from them.
        stand = Node.Add("Stand").At(Middle, Feet);
        figure = stand.Add("Figure").Add<FigureView>();
        figure.Face = "happy";
        BuildName();
        stars = Node.Add("Stars").At(Middle, 1372);
        BuildPortrait();
        var above = Node.Add("Above").At(Middle, GainMiddle);
        above.Scale = new(GainScale);
        starGain = above.Add("StarGain").Add<GainMark>();
        flash = Node.Add("Flash").CoverCanvas().AddBackdrop(Look.White);
        // The button covers the whole screen and its margins, so a tap anywhere counts and not
        // just one on the text.
        BtnNext = Node.Add("ButtonNext").CoverCanvas().Add<Button>();
        BtnNext.FillsMargins = true;
        var tapNext = BtnNext.Node.Add("TapNext").At(Middle, 1788, 900, 80);
        tapNext.AddLabel(Styles.LightTitle, Localize("Label_summon_tap"));
        tapNext.DoScale(1.06f, 1).With(Eases.InOutSine).Swing();
        BuildTimeline();
    }

    /// <summary>
    /// The texts and the emblem are children of the plate, so they unfold with it when the timeline
    /// scales it. Their heights, 84 and 200, fit the band and the lower plate that NamePlate draws.
    /// </summary>
    void BuildName()
    {
        nameplate = Node.Add("NamePlate").FromTop(110, 1424, NamePlate.Width, NamePlate.Height).AddSketch();
        charaName = nameplate.Node.Add("Name").At(NamePlate.Width / 2, 84, 600, 120).AddLabel(Styles.Banner);
        charaCv = nameplate.Node.Add("Voice").At(NamePlate.Width / 2, 200, 560, 52).AddLabel(Styles.LightBody);
        attribute = nameplate.Node.Add("Attribute").At(64, 94, 140, 140).AddSketch();
    }

    void BuildPortrait()
    {
        portrait = Node.Add("Portrait").FromTop(824, 1080, 220, 232);
        portrait.AddSketch(new Glass(40, 220));
        shard = portrait.Add("Shard").At(110, 90, 154, 154).Add<ShardIcon>();
        // This slot only loads the sprite. SetUpHero passes the loaded picture on to the shard
        // icon.
        shardPicture = portrait.Add<AssetSlot<Sprite>>();
        shardText = portrait.Add("Count").At(110, 196, 200, 60).AddLabel(Styles.LightTitle);
    }

    /// <summary>
    /// Most keys are relative to Colours, but those at .2, .3 and 1.2 are fixed. Colours therefore
    /// has to stay above .35 and at most .8, or keys would change their order or pass the end of
    /// the clip. At .3 s the shape hangs 130 above the floor. It lands at .55 s, just as the second
    /// flash peaks and the shadow is full, and has settled at scale 1 by .85 s, when the stars
    /// begin. The plate's height runs ahead of its width: at width .3 it is .6, and the overshoot
    /// of OutBack widens the plate but never makes it taller.
    /// </summary>
    void BuildTimeline()
    {
        animator = Node.Add<Timeline>();
        animator.Add(Clip, 1.2f)
            .Event(0, nameof(CallEnterSe)).Event(Colours, nameof(CallSpine)).Event(StarsBegin, nameof(CallStars))
            .Keys(alpha => flash.Node.Alpha = alpha, (0, 1), (.2f, 0), (Colours - .05f, 0), (Colours, .5f), (Colours + .25f, 0))
            .Keys(alpha => dusk.Node.Alpha = alpha, (Colours - .05f, .8f), (Colours + .1f, 0))
            .Keys(alpha => aura.Node.Alpha = alpha, (Colours, 1), (Colours + .4f, 0))
            .Keys(scale => aura.Node.Scale = new(scale), (0, .6f), (Colours - .1f, 1.9f), (Colours + .4f, 2.4f))
            .Keys(scale => stand.Scale = shadow.Scale = new(scale), (0, .35f), (.3f, .94f), (Colours - .05f, .9f), (Colours + .08f, 1.08f), (Colours + .3f, 1))
            .Keys(y => stand.At(Middle, y), (0, LightY + 170), (.3f, Feet - 130), (Colours, Feet))
            .Keys(alpha => shadow.Alpha = alpha, (.3f, 0), (Colours, 1))
            .Keys(speed => rays.Speed = speed, (0, 20), (Colours, 90), (1.2f, 6))
            .Keys(width => nameplate.Node.Scale = new(width, Math.Min(1, width * 2)), Eases.OutBack, (Colours + .1f, 0), (Colours + .4f, 1));
    }

    /// <summary>Sets up everything for the next hero.</summary>
    void SetUpHero(bool isBest)
    {
        ground.Drawing = isBest ? RainbowGround : currRarity >= RareStars ? RareGround : PlainGround;
        rays.Colors = [Look.White.WithAlpha(isBest ? (byte)100 : (byte)60)];
        aura.Drawing = new Glow(isBest ? RainbowAura : currRarity >= RareStars ? RareAura : PlainAura);
        nameplate.Drawing = new NamePlate(isBest);
        charaName.Text = Localize(hero.NameId);
        charaCv.Text = "CV:" + Localize(hero.VoiceNameId);
        attribute.Drawing = new Emblem(hero.Attribute);
        // A tween left from the previous hero would scale the emblem up again after the reset
        // below. The same holds for the figure, whose tweens are registered on the view and not on
        // its node.
        Host.Tweens.Kill(attribute.Node);
        attribute.Node.Scale = Vector2.Zero;
        Host.Tweens.Kill(figure);
        figure.Flash = 1;
        arrival.Effect = null;
        stars.DestroyChildren();
        confetti.DestroyChildren();
        portrait.Active = false;
        starGain.Text = "";
        shardText.Text = $"x{shardCount}";
        // Without shards there is no picture to load. The panel was hidden above, so its "x0" does
        // not show.
        if (shardCount > 0) shardPicture.Load(AssetAddress.CharacterFrag(hero), sprite => shard.Show(sprite));
    }

    void ShowArrival()
    {
        arrival.Show(GachaAnimData.EffectAddress(GachaAnimData.Arrival));
        // The amount grows with the rarity: five stars throw 40 pieces.
        if (currRarity >= RareStars) Confetti.Throw(confetti, count: 8 * currRarity, reach: 900);
    }

    Node AddStar(int index)
    {
        // Centres the row for any number of stars. The step is 130 * .84 = 109.2, so neighbours
        // overlap a little: five stars lie from -218.4 to 218.4, four from -163.8 to 163.8. The
        // star begins invisible and turned, and the caller has to animate it in.
        var star = stars.Add("Star").At((index - (currRarity - 1) / 2f) * StarSize * .84f, 0, StarSize, StarSize);
        star.AddSketch(new Stars(1));
        star.Alpha = 0;
        star.Turn = 72;
        return star;
    }

    /// <summary>
    /// Both effects hang from the star itself, so they disappear with it when SetUpHero empties the
    /// row.
    /// </summary>
    static void ShowGainedShine(Node star)
    {
        Twinkle.Flash(star, StarSize * 2);
        Confetti.Throw(star, count: 12, reach: 150);
    }

    /// <summary>A curved band for the name, and a smaller plate below it for the voice. For the best heroes, the band has a rainbow rim.</summary>
    sealed record NamePlate(bool IsBest) : Drawing
    {
        public const float Width = 860, Height = 240;

        /// <summary>
        /// The widest stroke of the rim is 30, so it reaches 15 beyond the band's ends at 0 and
        /// 860.
        /// </summary>
        public override float Margin => 16;

        /// <summary>
        /// Draws in fixed coordinates and ignores the given size, so the node must measure Width by
        /// Height, as in BuildName.
        /// </summary>
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            // The lower plate comes first, because the band has to cover its top: the plate begins
            // at 136, while the band's lower edge is at 153 in the middle.
            ink.Shape(Box(130, 136, 600, 104, 30), Hex(IsBest ? "8a4fc0" : "3a5aa0"), Look.Outline, 6, 3);
            var band = Path("M0,26 Q430,0 860,26 L860,166 Q430,140 0,166Z");
            if (IsBest)
            {
                // The dark stroke is 30 wide and the rainbow on it 22, which leaves a dark line of
                // 4 on the outside. The band drawn last hides the inner half of both.
                ink.Stroke(band, Line, 30);
                using var rainbow = SKShader.CreateLinearGradient(new(0, 0), new(Width, 0), StarColors.Rainbow, SKShaderTileMode.Clamp);
                using var rim = new SKPaint { Shader = rainbow, IsStroke = true, StrokeWidth = 22, StrokeJoin = SKStrokeJoin.Round, IsAntialias = true };
                canvas.DrawPath(band, rim);
            }
            ink.Shape(band, Hex(IsBest ? "ff7fb8" : "4f8fe0"), Look.Outline, 9, 5);
        }
    }
}
