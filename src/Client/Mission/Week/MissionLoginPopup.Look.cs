/*
 * Lays out the greeting: an evening sky with a moon, the hero standing in front of it, a title
 * with a countdown, and a card that describes the hero. Build creates the card's labels and
 * pictures empty, and the popup's logic fills them afterwards, the name and stars through
 * ShowName. The scenery is placed around the shared heights MoonY and Feet, so the hero, the floor
 * and the sky move together when these change.
 */
using Game.Character;
using Game.Gacha;
using static Art.Ink;

namespace Game.Mission;

partial class MissionLoginPopup
{
    const float Middle = Canvas.Width / 2, MoonY = 820, Feet = 1230, CardWidth = 960, NameLeft = 136, NameY = 82;

    FigureView figure = null!;
    Countdown missionTime = null!;
    Label charaName = null!, charaSkillTitle = null!, charaSkillInfo = null!;
    Rarity charaRarity = null!;
    Sketch charaAttribute = null!;
    Picture charaSkillIcon = null!;
    GelButton closeButton = null!;

    protected override void Build()
    {
        base.Build();
        // The sky reaches 400 below the hero's feet, to 1630, and so ends behind the card, which
        // covers 1300 to 1696.
        Node.Add("Sky").FromTop(0, 0, Canvas.Width, Feet + 400).AddRepeatedBackdrop(new EveningSky());
        Node.Add("Rays").At(Middle, MoonY).Add<TurningRays>().Colors = [Hex("fff0b8").WithAlpha(30)];
        Node.Add("Light").At(Middle, MoonY, 1080, 1080).AddSketch(new Glow(Hex("ffe0a0").WithAlpha(190)));
        Node.Add("Moon").At(Middle, MoonY, 744, 744).AddSketch(new Moon());
        CloudFloor.AddTo(Node, Feet + 30);
        figure = Node.Add("Hero").At(Middle, Feet).Add<FigureView>();
        figure.Face = "happy";
        figure.Node.Scale = new(1.7f);
        // The hero grows from 1.7 to 2.15 within .6 seconds and, because of OutBack, briefly
        // exceeds the final size.
        figure.Node.DoScale(2.15f, .6).With(Eases.OutBack);
        Twinkle.Scatter(Node, (180, 560, 92), (902, 640, 116), (150, 980, 68), (934, 1030, 76), (300, 430, 52));

        Node.Add("Title").Add<Ribbon>().Show(Localize("days_mission_name"), Middle, 196, maxWidth: 860);
        Node.Add("Caption").At(Middle, 284, 900, 60).AddLabel(Styles.LightLarge with { Color = Look.Cream }, Localize("days_mission_caption"));
        missionTime = Node.Add("Remain").At(Middle, 360).Add<Countdown>();
        AddCard(Node.Add("Card").FromTop(60, 1300, CardWidth, 396));
        closeButton = Node.Add("ButtonOk").FromTop(330, 1754, 420, GelButton.Large).AddButton(Role.Primary, Localize("Common_btn_ok"));
    }

    void AddCard(Node card)
    {
        card.AddSketch(new DialogFrame());
        charaAttribute = card.Add("Attribute").At(84, NameY, 78, 78).AddSketch();
        charaName = card.Add("Name").FromTop(NameLeft, NameY - 35, 460, 70).AddLabel(Styles.Title.Left());
        charaRarity = card.Add("Rarity").Add<Rarity>();
        // The stars have to start at the left edge of their node, because ShowName puts that edge
        // right after the name.
        charaRarity.Align = 0;
        card.AddRule(50, 138, CardWidth - 100);
        charaSkillIcon = card.Add("SkillIcon").At(116, 226, 128, 128).Add<Picture>();
        charaSkillTitle = card.Add("SkillName").FromTop(198, 156, 710, 56).AddLabel(Styles.Large.Left());
        charaSkillInfo = card.Add("SkillInfo").FromTop(198, 212, 710, 146).AddLabel(Styles.SoftBody.Left() with { Drop = 0 });
        charaSkillInfo.Wraps = true;
    }

    /// <summary>Shows the name, with the stars directly behind it.</summary>
    void ShowName(string name, int rarity)
    {
        charaName.Text = name;
        // The text must be set before it is measured. The label is 460 wide, so a name that needs
        // 300 puts the stars at 136 + 300 plus the gap, while one that needs 600 counts as 460.
        float width = Math.Min(charaName.PreferredSize.X, charaName.Node.Size.X);
        charaRarity.Node.FromTop(NameLeft + width + Look.Gap, NameY - 28, 280, 56);
        charaRarity.Set(rarity);
    }

    sealed record Moon : Drawing
    {
        /// <summary>
        /// X and Y are fractions of the drawing's size, but Radius is in canvas units: at 744 wide,
        /// the first crater lies about 164 from the left with a radius of 44. A moon of another
        /// size would keep craters of the same size.
        /// </summary>
        static readonly (float X, float Y, float Radius)[] Craters = [(.22f, .34f, 44), (.8f, .61f, 60), (.72f, .23f, 30), (.28f, .69f, 34)];

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            var disc = Oval(width / 2, height / 2, width / 2, height / 2);
            ink.Fill(disc, Down(disc.Bounds, Hex("fffbe8"), Hex("ffe9b8"), Hex("ffc9a0")));
            foreach (var (x, y, radius) in Craters) ink.Fill(Oval(x * width, y * height, radius, radius * .9f), Hex("f0c48a").WithAlpha(90));
        }
    }
}
