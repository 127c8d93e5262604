/*
 * Lays out a form that sets up a battle from typed ids: a table of heroes, a table of opponents or
 * of items with a quest, a seed, and a line for faults. Build makes the tables through AddRows,
 * which returns their rows for later reading and filling. HeroRow and ItemRow build on ThingRow,
 * which looks up the typed id and shows its name and picture. Headings and fields take their
 * places from the same column constants, so a change of these moves both together.
 */
using Game.UI;

namespace Game.Battle.Dialogs;

partial class DialogDebugCore
{
    const int Places = 5, ItemPlaces = 4;
    const float Width = 980, Height = 1800, Inset = 64, Room = Width - 2 * Inset;
    const float HeadingHeight = 52, RowPitch = Look.Touch, TableHeight = HeadingHeight + Places * RowPitch;
    /// <summary>A row: a picture, a name, an id and up to three small numbers.</summary>
    const float NameLeft = 100, IdLeft = 326, IdWidth = 166, NumberPitch = 120, NumberWidth = NumberPitch - Look.Gap, FieldHeight = 72;

    static readonly TextStyle NameStyle = new(30, Look.Dark, Align: SKTextAlign.Left) { LineHeight = 1.15f };

    DialogPanel panel = null!;
    SecondTabs mode = null!;
    Node peerBase = null!, questBase = null!;
    HeroRow[] heroData = null!, peerData = null!;
    ItemRow[] itemData = null!;
    InputField questId = null!, seed = null!;
    Label questName = null!, fault = null!;
    GelButton btnRandom = null!, ok = null!;

    protected override void Build()
    {
        base.Build();
        panel = AddPanel(Height, Width);
        panel.Title = "Battle set-up";
        panel.HasClose = true;
        ok = panel.AddButton("ButtonOk", Role.Primary, Localize("Label_quest_start"));

        mode = Root.Add("Mode").FromTop(Inset, 100, Room, SecondTabs.Height).Add<SecondTabs>();
        // The tabs follow the order of the enum's values, so a new combat type gets a tab without
        // a change here.
        foreach (string kind in Enum.GetNames<CombatType>()) mode.AddTab(kind);
        heroData = AddRows<HeroRow>(AddTable("Heroes", 212), Places, "Heroes", "Id", "Level", "Rank", "Rarity");
        peerBase = AddTable("Opponents", 772);
        peerData = AddRows<HeroRow>(peerBase, Places, "Opponents", "Id", "Level", "Rank", "Rarity");
        // This table has the same place as the opponents' table, so only one of the two can be
        // visible at a time.
        questBase = AddTable("Quest", 772);
        itemData = AddRows<ItemRow>(questBase, ItemPlaces, "Items", "Id", "Count");

        // Items fill only four of the five places, so the quest takes the fifth, moved down a
        // little to set it apart from them.
        var quest = questBase.Add("Choice").FromTop(0, TableHeight - RowPitch + Look.Space, Room, RowPitch);
        AddHeading(quest, "Quest");
        questId = AddField(quest, "QuestId", IdLeft, IdWidth);
        questName = AddName(quest, NumberLeft(0), Room - NumberLeft(0));

        var seedRow = Root.Add("SeedRow").FromTop(Inset, 1432, Room, RowPitch);
        AddHeading(seedRow, "Seed");
        // The field spans the id column and the first number column, from 326 to 612. The button
        // beside it fills the other two.
        seed = AddField(seedRow, "Seed", IdLeft, IdWidth + NumberPitch);
        btnRandom = seedRow.Add("ButtonRandom").Add<GelButton>();
        btnRandom.Node.FromTop(NumberLeft(1), (RowPitch - GelButton.Small) / 2, NumberPitch + NumberWidth, GelButton.Small);
        btnRandom.Role = Role.Tool;
        btnRandom.Text = "Random";

        fault = Root.Add("Fault").FromTop(Inset, 1540, Room, 56).AddLabel(Styles.Body with { Color = Look.Bad });
        fault.IsPlain = true;
    }

    /// <summary>
    /// Gives the left edge of a number column, counted from 0. Column 2 starts at 732 plus the gap
    /// and is 120 minus the gap wide, so it ends at 852, exactly the width of Room. A fourth column
    /// would not fit.
    /// </summary>
    static float NumberLeft(int column) => IdLeft + IdWidth + Look.Gap + column * NumberPitch;

    Node AddTable(string name, float top) => Root.Add(name).FromTop(Inset, top, Room, TableHeight);

    /// <summary>
    /// Adds a header and the given number of equal rows to a table. The first column name belongs
    /// to the wide id field, and the rest to the number columns.
    /// </summary>
    static T[] AddRows<T>(Node table, int count, string title, params string[] columns) where T : Component, new()
    {
        var header = table.Add("Header").FromTop(0, 0, Room, HeadingHeight);
        AddHeading(header, title);
        foreach (var (i, column) in columns.Index())
        {
            // The id has its own column, so the number columns lag one behind: "Level" has index 1
            // and stands at NumberLeft(0).
            float left = i == 0 ? IdLeft : NumberLeft(i - 1), width = i == 0 ? IdWidth : NumberWidth;
            header.Add(column).FromTop(left, 12, width, HeadingHeight - 12).AddLabel(Styles.SoftSmall, column);
        }
        // The rows are collected into an array at once, since a lazy query would add new nodes
        // each time it was read.
        return [.. Enumerable.Range(0, count).Select(i => table.Add($"Row{i + 1}").FromTop(0, HeadingHeight + i * RowPitch, Room, RowPitch).Add<T>())];
    }

    static void AddHeading(Node row, string text) => row.Add("Heading").FromTop(0, 0, IdLeft, row.Size.Y).Add<Heading>().Text = text;

    static Label AddName(Node row, float left, float room)
    {
        var name = row.Add("Name").FromTop(left, 0, room, RowPitch).AddLabel(NameStyle);
        name.Wraps = true;
        return name;
    }

    static InputField AddField(Node row, string name, float left, float width) =>
        row.Add(name).FromTop(left, (RowPitch - FieldHeight) / 2, width, FieldHeight).AddNumberField();

    /// <summary>
    /// Empties the name when no quest is found, so that none from an earlier id remains.
    /// </summary>
    void ShowQuestName() => questName.Text = FindQuest() is { } quest ? Localize(quest.NameId) : "";

    /// <summary>An id, with the picture and the name of what it refers to.</summary>
    abstract class ThingRow : Component
    {
        const float IconSize = 84;

        AssetSlot<Sprite> slot = null!;
        Sketch icon = null!;
        Label name = null!;

        public InputField MasterId { get; private set; } = null!;

        protected override void Build()
        {
            slot = Node.Add<AssetSlot<Sprite>>();
            icon = Node.Add("Icon").At(IconSize / 2, RowPitch / 2, IconSize, IconSize).AddSketch();
            name = AddName(Node, NameLeft, IdLeft - NameLeft - Look.Gap);
            MasterId = AddField(Node, "MasterID", IdLeft, IdWidth);
        }

        protected override void OnCreated()
        {
            // Only a change of the id refreshes the row. The first Refresh is called directly, to
            // give an untouched row its empty frame.
            MasterId.Changes.Listen(this, _ => Refresh());
            Refresh();
        }

        /// <summary>
        /// Resets the row before the lookup, because ShowThing does nothing for an id that is not
        /// in the table. Without this, the former name and picture would stay beside an unknown or
        /// empty id.
        /// </summary>
        void Refresh()
        {
            slot.Clear();
            icon.Drawing = new Tray(Radius: 16);
            name.Text = "";
            if (MasterId.Number is { } id) ShowThing(id);
        }

        protected abstract void ShowThing(int id);

        /// <summary>
        /// Sets the name directly, but the picture only when the slot hands over a sprite. The
        /// frame function has to accept null for it.
        /// </summary>
        protected void ShowThing(string nameId, string[] picture, Func<Sprite?, Drawing> frame)
        {
            name.Text = Localize(nameId);
            slot.Load(picture, sprite => icon.Drawing = frame(sprite));
        }
    }

    sealed class HeroRow : ThingRow
    {
        public InputField Level { get; private set; } = null!;
        public InputField Rank { get; private set; } = null!;
        public InputField Rarity { get; private set; } = null!;

        protected override void Build()
        {
            // The base class creates the picture, name and id field that the row shares with the
            // other kind; the number fields are added to the same node.
            base.Build();
            Level = AddField(Node, "Level", NumberLeft(0), NumberWidth);
            // The node names of this field and the next differ from their properties and headings,
            // which matters when looking for a node by name.
            Rank = AddField(Node, "Grade", NumberLeft(1), NumberWidth);
            Rarity = AddField(Node, "SkillLevel", NumberLeft(2), NumberWidth);
        }

        public void Show(int id, int level, int rank, int rarity)
        {
            Write(MasterId, id);
            Write(Level, level);
            Write(Rank, rank);
            Write(Rarity, rarity);
        }

        protected override void ShowThing(int id)
        {
            if (Tables.Core.CharacterTable.Find(id) is { } hero)
                ShowThing(hero.NameId, AssetAddress.CharacterIcon(hero), face => new FaceFrame(Rarity: 0, hero.Attribute, face));
        }
    }

    sealed class ItemRow : ThingRow
    {
        public InputField Num { get; private set; } = null!;

        protected override void Build()
        {
            base.Build();
            Num = AddField(Node, "Num", NumberLeft(0), NumberWidth);
        }

        public void Show(int id, int count)
        {
            Write(MasterId, id);
            Write(Num, count);
        }

        protected override void ShowThing(int id)
        {
            if (Tables.Core.ItemSetting.Find(id) is { } item)
                ShowThing(item.NameTextId, AssetAddress.Icon(item), picture => new ItemFrame(item.Rarity, picture));
        }
    }
}
