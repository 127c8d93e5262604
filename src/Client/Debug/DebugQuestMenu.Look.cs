/*
 * Lays out the quest menu: a page with tabs above one card, in which the quest list and the duel
 * view share the same space. Show switches between them by setting quests and duel active or
 * inactive. The duel view stays hidden when its tab is chosen, until Meet receives an opponent and
 * calls ShowDuel, which fills both teams before the player can start.
 */
using Game.Character;
using Game.Quest;
using Game.UI;

namespace Game.Debug;

partial class DebugQuestMenu
{
    const float CardWidth = Canvas.Width - 2 * Look.Margin, CardHeight = Canvas.Height - Look.Margin - Page.TopWithTabs;
    const float Inset = 24, Room = CardWidth - 2 * Inset;

    Page page = null!;
    Tabs tabs = null!;
    ListView list = null!;
    Node quests = null!, duel = null!;
    Team theirs = null!, ours = null!;
    GelButton btnOther = null!, btnDuel = null!;

    protected override void Build()
    {
        base.Build();
        page = Node.Add<Page>();
        page.Bar.Title = Localize("Label_team_quests");
        page.Bar.Node.Add("Stamina").FromTop(784, 30, 260, ResourceCounter.Height).Add<Resource>();

        // The order of the tabs must match the View enum, because OnUiAwake casts the selected
        // index to it: 0 is Story, 1 Dungeons, 2 Duel.
        tabs = Node.Add("Tabs").FromTop(66, Page.TopWithTabs - Tabs.Height, 948, Tabs.Height).Add<Tabs>();
        tabs.AddTab(Localize("Label_quest_story"));
        tabs.AddTab(Localize("Label_quest_daily"));
        tabs.AddTab(Localize("Label_arena"));
        var card = Node.Add("Card").FromTop(Look.Margin, Page.TopWithTabs, CardWidth, CardHeight);
        card.AddSketch(new Card());

        quests = card.Add("Quests").FromTop(0, 0, CardWidth, CardHeight);
        list = quests.Add("List").FromTop(0, 6, CardWidth, CardHeight - 12).Add<ListView>();
        list.Padding = new(Look.Space, Inset, Look.Space, Inset);
        list.Spacing = Look.Gap;
        quests.Add("ScrollBar").FromTop(CardWidth - 20, Inset, ScrollBar.Width, CardHeight - 2 * Inset).Add<ScrollBar>().View = list;
        BuildDuel(card);
    }

    void BuildDuel(Node card)
    {
        duel = card.Add("Duel").FromTop(Inset, Inset, Room, CardHeight - 2 * Inset);
        theirs = duel.Add("Theirs").FromTop(0, 40, Room, Team.Height).Add<Team>();
        duel.Add("Divider").At(Room / 2, 640, Room, 60).Add<Divider>();
        duel.Add("Crest").At(Room / 2, 640, 280, 280).AddSketch(Symbols.Quest);
        ours = duel.Add("Ours").FromTop(0, 830, Room, Team.Height).Add<Team>();
        btnOther = AddButton("ButtonOther", 0, Role.Secondary, "Label_arena_other");
        btnDuel = AddButton("ButtonDuel", 1, Role.Primary, "Label_arena_duel");
    }

    GelButton AddButton(string name, int place, Role role, string textId)
    {
        // Two buttons and one Look.Space fill the room exactly: place 0 starts at the left edge,
        // and place 1 ends at Room.
        const float width = (Room - Look.Space) / 2;
        var button = duel.Add(name).FromTop(place * (width + Look.Space), duel.Size.Y - GelButton.Large - Inset, width, GelButton.Large).AddButton(role);
        button.Text = Localize(textId);
        return button;
    }

    void ShowDuel(OtherPlayerInfo other)
    {
        duel.Active = true;
        theirs.Show(other.ShownName, other.DefenseTeam);
        // If the player has no deck under PvpDeckId, a new TeamData is shown for the own side, so
        // Show still gets a team.
        ours.Show(Localize("Label_team_attack"), Player.CharaComp.GetDeck(Player.BaseComp.PvpDeckId) is { } deck ? Player.CharaComp.GetTeam(deck) : new());
    }

    /// <summary>The heroes of one side, under its name and its power.</summary>
    sealed class Team : Component
    {
        public const float Height = TrayTop + TrayHeight;

        const int Places = 5;
        /// <summary>
        /// Pitch is one thumb plus the gap after it. With the extra gap on the left, the last thumb
        /// ends at 5 * Pitch = Room - Look.Gap, which leaves equal margins at both ends of the
        /// tray.
        /// </summary>
        const float TrayTop = 84, TrayHeight = 300, Pitch = (Room - Look.Gap) / Places;

        readonly CharaThumb[] heroes = new CharaThumb[Places];
        Heading name = null!;
        Tag power = null!;

        protected override void Build()
        {
            name = Node.Add("Name").FromTop(8, 0, 680, 72).Add<Heading>();
            power = Node.Add("Power").Add<Tag>();
            power.Symbol = Symbols.Power;
            // The pivot is the middle of the right edge, so the tag ends at Room however wide it
            // is.
            power.Node.Pivot = new(1, .5f);
            power.Node.At(Room, 36);
            var tray = Node.Add("Tray").FromTop(0, TrayTop, Room, TrayHeight);
            tray.AddSketch(new Tray());
            for (int i = 0; i < Places; i++)
                heroes[i] = tray.Add("Hero").FromTop(Look.Gap + i * Pitch, Inset, Pitch - Look.Gap, TrayHeight - 2 * Inset).Add<CharaThumb>();
        }

        public void Show(string title, TeamData team)
        {
            // The title can be another player's name, so it is escaped to keep its characters from
            // being read as text tags.
            name.Text = TextTags.Escape(title);
            power.Text = $"{team.GetPower(Player.Tables.Core)}";
            // Thumbs and heroes are paired by position. A null hero hides its thumb and leaves a
            // gap in the tray, so the heroes after it keep their places.
            foreach (var (thumb, hero) in heroes.Zip(team.Charas))
            {
                thumb.Node.Active = hero != null;
                if (hero != null) thumb.Set(hero);
            }
        }
    }
}
