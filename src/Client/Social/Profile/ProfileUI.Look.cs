/*
 * Lays out the profile screen and redraws its head. Build creates the nodes once at fixed canvas
 * positions; what depends on the player is filled in later by ShowHead, which Setup calls after it
 * has set the field other. ShowIcon also serves the icon selection as its callback, and
 * ShowHillIfRoom follows each reload of the list.
 */
using Art;
using static Art.Ink;

namespace Game.Social;

partial class ProfileUI
{
    const float Room = Canvas.Width - 2 * Look.Margin, HeadHeight = 356, ListTop = 556;
    const float NameLeft = 366, NameTop = 410, NameRoom = 654, NameHeight = 100;

    /// <summary>A longer list would cover the head of the hero on the hill.</summary>
    const float MaxHeightAboveHill = 620;

    /// <summary>
    /// Build assigns these, and OnUiAwake already uses the buttons and the list, so they must be
    /// created there and not on first use.
    /// </summary>
    Sketch landscape = null!;
    FaceIcon faceIcon = null!;
    Node goEditing = null!;
    Label txtName = null!;
    Tag simulatedTag = null!;
    IconButton btnIcon = null!, btnNameEdit = null!;
    Hill hill = null!;
    ListView scroller = null!;
    IconSelect iconSelect = null!;

    protected override void Build()
    {
        base.Build();
        Node.Add<Page>().Bar.Title = Localize("Label_profile");
        hill = Node.Add("Hill").CoverCanvas().Add<Hill>();
        scroller = Node.Add("Records").FromTop(0, ListTop, Canvas.Width, Canvas.Height - ListTop).Add<ListView>();
        scroller.Padding = new(Look.Margin, 20, Look.Margin, Look.Gap);
        // Starts 20 below the list's top, level with its first row because of the padding, and
        // ends 36 above the canvas's bottom.
        Node.Add("ScrollBar").FromTop(Canvas.Width - 24, ListTop + 20, ScrollBar.Width, Canvas.Height - ListTop - 56).Add<ScrollBar>().View = scroller;

        // Gets its drawing in ShowHead, since the hour depends on whose profile is shown.
        landscape = Node.Add("Landscape").FromTop(Look.Margin, Page.Top, Room, HeadHeight).AddSketch();
        faceIcon = Node.Add("Face").At(204, 364, 276, 276).Add<FaceIcon>();
        Node.Add("NamePlate").FromTop(NameLeft, NameTop, NameRoom, NameHeight).AddSketch(new Glass(30, 205, Rim: false));
        txtName = Node.Add("Name").FromTop(NameLeft + 30, NameTop, NameRoom - 60, NameHeight).AddPlainLabel(Styles.LightTitle.Left());
        txtName.IsCut = false; // the longest names are shrunk a little
        simulatedTag = Node.Add("Simulated").Add<Tag>();
        // With the pivot on the left edge, the tag starts at NameLeft however wide its text makes
        // it.
        simulatedTag.Node.Pivot = new(0, .5f);
        simulatedTag.Node.At(NameLeft, 370);
        // Shares its centre with btnIcon. EditIcon shows this mark while editing and the button
        // otherwise; on another player's profile neither is visible.
        goEditing = Node.Add("Editing").At(304, 462, 88, 88).AddSketch(new Bead(Look.Primary, Look.Outline, 6, 3)).Node;
        goEditing.Add("Pencil").At(44, 44, 62, 62).AddSketch(SocialSymbols.Pencil);
        btnIcon = IconButton.Make(Node, "ButtonIcon", Role.Secondary, SocialSymbols.Pencil);
        btnIcon.Node.At(304, 462, 100, 100);
        btnNameEdit = IconButton.Make(Node, "ButtonRename", Role.Secondary, SocialSymbols.Pencil);
        btnNameEdit.Node.At(964, 350, 100, 100);
        iconSelect = Node.Add("IconSelect").Add<IconSelect>();
    }

    /// <summary>
    /// Reads the field other, so that must be set first. It also ends any editing of the icon,
    /// which brings the list back.
    /// </summary>
    void ShowHead(long icon, string name)
    {
        landscape.Drawing = new Landscape(other == null ? Places.Hour.Day : Places.Hour.Dusk);
        txtName.Text = name;
        simulatedTag.Text = other is { IsSimulated: true } ? Localize("Label_profile_simulated") : "";
        ShowIcon(icon);
        EditIcon(false);
    }

    void ShowIcon(long icon)
    {
        faceIcon.Setup(icon);
        // Takes the id from faceIcon, so Setup has to run before this.
        hill.Show(faceIcon.Id, "win");
    }

    /// <summary>
    /// Call it after the list is reloaded, because it measures the current rows. The 15 facts of
    /// the open garden section take 15 * 66 + 40 = 1030, more than 620, so the hero fades out.
    /// </summary>
    void ShowHillIfRoom() => hill.Node.DoFade(scroller.Content.Size.Y <= MaxHeightAboveHill ? 1 : 0, FadeTime);

    /// <summary>The landscape behind the picture and the name. It gets darker towards the bottom, where the name is.</summary>
    sealed record Landscape(Places.Hour Hour) : Drawing
    {
        public override float Margin => 6;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            var window = Box(0, 0, width, height, 30);
            // Drawn before the picture, which then covers the part of the outline that lies inside
            // the window.
            ink.Stroke(window, Line, 9);
            ink.Inside(window, () =>
            {
                Places.Draw(ink, "meadow", width, height, horizon: .7f, Hour);
                // The alphas 0, 20 and 130 of 255 leave the top clear and darken the bottom by
                // about half, so that the light name stays readable.
                ink.Fill(window, Down(window.Bounds, Look.Glass.WithAlpha(0), Look.Glass.WithAlpha(20), Look.Glass.WithAlpha(130)));
            });
        }
    }
}
