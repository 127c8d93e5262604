/*
 * Draws the two kinds of cell in the quest list: a banner for an area and a card for a single
 * quest. Build lays out the nodes from the cell's size, and Show fills them from a record.
 * GetCellView takes a cell and calls Show on it, while GetCellViewSize reports the Height
 * constants declared here.
 */
namespace Game.Debug;

partial class DebugQuestList
{
    sealed class AreaCell : ListCell
    {
        public const float Height = 290;

        const float Radius = 28;

        static readonly TextStyle TitleStyle = new(Look.Body, Look.Cream, Art.Ink.Line, SKTextAlign.Left);
        static readonly TextStyle NameStyle = new(Look.Title, Look.White, Art.Ink.Line, SKTextAlign.Left);

        Picture banner = null!;
        Label title = null!, name = null!;

        protected override void Build()
        {
            var (width, height) = (Node.Size.X, Node.Size.Y);
            var window = Node.Add("Window").FromTop(0, 0, width, height);
            // The mask rounds the banner's corners. The rim has the same radius but lies outside
            // the window, so the mask does not clip it.
            window.Mask = new(Radius);
            banner = window.Add("Banner").FromTop(0, 0, width, height).Add<Picture>();
            Node.Add("Rim").FromTop(0, 0, width, height).AddSketch(new Glass(Radius, Alpha: 0));
            title = Node.Add("Title").FromTop(40, height - 142, width / 2, 48).AddLabel(TitleStyle);
            name = Node.Add("Name").FromTop(40, height - 98, width * .55f, 72).AddLabel(NameStyle);
        }

        public void Show(IAreaRecord area)
        {
            banner.Show(AssetAddress.AreaBanner(area));
            title.Text = area.Title == "" ? "" : Localize(area.Title);
            name.Text = Localize(area.Name);
        }
    }

    /// <summary>A quest with its price, the power that it asks for and how far the player is with it. The one that comes next is marked.</summary>
    sealed class QuestCell : ListCell
    {
        public const float Height = 136;

        const float Inset = 22, SecondLine = 98;

        Sketch ground = null!, progress = null!;
        Label name = null!, stamina = null!, power = null!;
        PressArea button = null!;

        protected override void Build()
        {
            ground = Node.AddSketch();
            button = Node.Add<PressArea>();
            name = Node.Add("Name").FromTop(Inset, 14, Node.Size.X - 2 * Inset, 56).AddLabel(Styles.Body.Left());
            stamina = AddNumber(Symbols.Stamina, Inset, 56);
            power = AddNumber(Symbols.Power, 130, 130);
            progress = Node.Add("Progress").AddSketch();
        }

        /// <summary>
        /// Centres the symbol on left + 16: for left = 130 it spans 124 to 168, and the number
        /// starts at 172.
        /// </summary>
        Label AddNumber(Symbol symbol, float left, float room)
        {
            Node.Add("Symbol").At(left + 16, SecondLine, 44, 44).AddSketch(symbol);
            return Node.Add("Num").FromTop(left + 42, SecondLine - 22, room, 44).AddLabel(Styles.SoftSmall.Left());
        }

        public void Show(IQuestRecord quest, PlayerState player, Action onChosen)
        {
            bool isOpen = quest.IsOpen(player), isClear = quest.IsClear(player);
            Node.Name = $"Quest{quest.Id}";
            ground.Drawing = new Row(Marked: isOpen && !isClear);
            name.Text = Localize(quest.NameId);
            stamina.Text = $"{quest.Stamina}";
            power.Text = quest.QuestPower;
            // A locked quest can be chosen too, since the menu first sends the cheat codes that
            // open it.
            button.OnClickExt(onChosen, UiSound.Confirm);

            // The lock comes first, then the stars. A quest without an achievement gets the Done
            // mark once it is clear, and a null drawing before that.
            if (!isOpen) ShowProgress(Symbols.Padlock, 44);
            else if (quest.GetAchievement(player) is { } stars) ShowProgress(new QuestStars(stars.Bits), 132);
            else ShowProgress(isClear ? new Done() : null, 44);
        }

        /// <summary>
        /// Keeps the mark's right edge at Inset from the cell's side: the centre lies a further 66
        /// in for a width of 132, and 22 for 44.
        /// </summary>
        void ShowProgress(Drawing? mark, float width)
        {
            progress.Drawing = mark;
            progress.Node.At(Node.Size.X - Inset - width / 2, SecondLine, width, 44);
        }
    }
}
