/*
 * Builds the character viewer: a card with the pickers and three portraits, a card with the stage
 * and clip controls, and a battle background that takes the place of both. There is a single
 * figure, which PlaceSpine moves between spineRoot and coregameEnemyRoot. It chooses by
 * Panel.Active, so ShowViewer has to run before it on each switch.
 */
using Game.Battle.Views;

namespace Game.Debug;

partial class CharacterViewerController
{
    /// <summary>The height of the figure in the viewer, and as an enemy in battle.</summary>
    const float ViewerHeight = 520, BattleHeight = 270;
    const float PicturesHeight = 280, StageHeight = 832, ToneTime = .3f;

    Picker dropdownCharaOrMonster = null!, dropdownIds = null!, dropdownAnimation = null!;
    Portrait imageFragment = null!, imageThumb = null!, imageIcon = null!;
    GelButton btnPlayAnimation = null!, btnBGColor = null!, btnViewerSwiter = null!;
    Switch toggleLoop = null!;
    Node darkGround = null!, spineRoot = null!, spineDefault = null!, coregameEnemyRoot = null!;
    InGameBgAdjust battleGround = null!;
    FigureView currentSpine = null!;
    AssetSlot<FigureData> spineSlot = null!;

    protected override void Build()
    {
        base.Build();
        AddCard(rows: 2, more: PicturesHeight);
        dropdownCharaOrMonster = AddControl<Picker>("Kind", "Kind");
        dropdownIds = AddControl<Picker>("Id", "Id");
        var pictures = AddPart("Pictures", PicturesHeight);
        imageFragment = AddPortrait(pictures, 0, "Fragment");
        imageThumb = AddPortrait(pictures, 1, "Thumb");
        imageIcon = AddPortrait(pictures, 2, "Icon");

        AddCard(rows: 2, more: StageHeight);
        BuildStage(AddPart("Stage", StageHeight));
        (dropdownAnimation, btnPlayAnimation) = AddPlayRow("Animation", "Clip");
        toggleLoop = AddSwitch("Loop", "Loop");
        // Looping is on from the start, so OnDropdownAnimation plays a clip in a loop until the
        // switch is turned off.
        toggleLoop.SetSilently(true);

        // The battle view hangs on the page and not on Panel, because ShowViewer hides Panel when
        // it shows this. The Page must already exist here.
        coregameEnemyRoot = Node.Find<Page>()!.Node.Add("Enemies").CoverCanvas();
        coregameEnemyRoot.MoveFirst();
        battleGround = coregameEnemyRoot.Add("Background").Add<InGameBgAdjust>();
        // The button is added to Node and not to Panel, so it can still be pressed in the battle
        // view to come back.
        btnViewerSwiter = Node.Add("ButtonViewer").FromTop(764, 22, 280, Look.Touch).AddButton(Role.Secondary, "Battle view");
        coregameEnemyRoot.Active = false;
    }

    static Portrait AddPortrait(Node row, int place, string name)
    {
        // Three portraits and the two gaps between them fill the row: 3 * pitch - Gap = Room.
        const float pitch = (Room + Gap) / 3;
        return row.Add(name).FromTop(place * pitch, 0, pitch - Gap, row.Size.Y).Add<Portrait>();
    }

    void BuildStage(Node stage)
    {
        stage.AddSketch(new Tray());
        darkGround = stage.Add("Dark").FromTop(0, 0, Room, stage.Size.Y);
        darkGround.AddSketch(new Glass(Alpha: 255));
        darkGround.Alpha = 0;
        spineRoot = stage.Add("SpineRoot").At(Room / 2, stage.Size.Y - 70);
        currentSpine = spineRoot.Add("Figure").Add<FigureView>();
        spineSlot = Node.Add<AssetSlot<FigureData>>();
        spineDefault = AddDefaultMark(stage, 110, 50);
        btnBGColor = stage.Add("ButtonColor").FromTop(Room - 200 - Gap, Gap, 200, Look.Touch).AddButton(Role.Tool, "Ground");
    }

    static Node AddDefaultMark(Node parent, float x, float y)
    {
        var mark = parent.Add("Default").Add<Tag>();
        mark.Text = "Default";
        return mark.Node.At(x, y);
    }

    /// <summary>
    /// Only a fully dark ground fades out. A click during a fade, at an alpha of .5 for instance,
    /// leads to dark whichever way it was going.
    /// </summary>
    void OnChangeBGColor() => darkGround.DoFade(darkGround.Alpha == 1 ? 0 : 1, ToneTime);

    /// <summary>
    /// Shows either the panel or the battle view, never both. The button names the view that the
    /// next click leads to, not the current one.
    /// </summary>
    void ShowViewer(bool isShown)
    {
        Panel.Active = isShown;
        coregameEnemyRoot.Active = !isShown;
        btnViewerSwiter.Text = isShown ? "Battle view" : "Viewer";
    }

    /// <summary>A picture on a tray, with a mark if it is only the default one.</summary>
    sealed class Portrait : Component
    {
        Picture picture = null!;
        Node mark = null!;

        protected override void Build()
        {
            Node.AddSketch(new Tray());
            picture = Node.Add("Picture").FromTop(Gap, Gap, Node.Size.X - 2 * Gap, Node.Size.Y - 2 * Gap).Add<Picture>();
            picture.KeepsAspect = true;
            mark = AddDefaultMark(Node, Node.Size.X / 2, Node.Size.Y - Inset);
        }

        /// <summary>
        /// The addresses run from the preferred one to the default, which must be last. IsDefault
        /// reads that last element, so the array must not be empty.
        /// </summary>
        public void Show(string[] addresses)
        {
            picture.Show(addresses);
            mark.Active = IsDefault<Sprite>(addresses);
        }
    }
}
