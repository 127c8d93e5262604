/*
 * Fills the gallery's pages with widgets in chosen states, at fixed canvas coordinates and mostly
 * with sample texts. A page method gets an empty node, calls AddPage for the title bar, and puts
 * down cards and the widgets that stand on them. At takes the centre of a widget, while Add, Draw
 * and Button take its top left corner, so their numbers can't be swapped. Order matters too, since
 * what is added later lies over what came before. Time doesn't pass during a build: Show steps the
 * game afterwards, which lets figures play and queued touches arrive.
 */
using Art;

namespace Game.Gallery;

partial class WidgetSheets
{
    /// <summary>
    /// Controls fills its page down to y 1002, where its card ends, and leaves the rest to Amounts,
    /// Lists and Marks. Their cards start at 1034, 1034 and 1640, so a taller card here would run
    /// into them.
    /// </summary>
    static void Controls(Node page)
    {
        var bar = AddPage(page, "Widgets");
        bar.Room = 380;
        var gems = Add<ResourceCounter>(page, 560, 36, 234, ResourceCounter.Height);
        gems.Symbol = Symbols.Gem;
        gems.Text = "1280";
        gems.HasMore = true;
        var stamina = Add<ResourceCounter>(page, 810, 36, 234, ResourceCounter.Height);
        stamina.Symbol = Symbols.Stamina;
        stamina.Text = "48/60";
        stamina.HasMore = true;
        var tabs = Add<Tabs>(page, 60, 176, 720, Tabs.Height);
        foreach (string name in new[] { "Buttons", "Frames", "Gauges" }) tabs.AddTab(name);
        tabs.Selected = 0;
        // A tab can be reached through All once AddTab has made it, so the badge comes after the
        // loop.
        tabs.All[1].Badge = "3";
        Draw(page, new Card(), 36, 276, 1008, 726);
        Button(page, Role.Primary, "Primary", 66, 306, 300, GelButton.Large);
        Button(page, Role.Secondary, "Secondary", 390, 306, 300, GelButton.Large);
        Button(page, Role.Danger, "Danger", 714, 306, 300, GelButton.Large);
        Button(page, Role.Secondary, "1200", 66, 458, 300, GelButton.Medium).Symbol = Symbols.Gem;
        Button(page, Role.Tool, "Tool", 390, 458, 300, GelButton.Medium);
        Button(page, Role.Disabled, "Disabled", 714, 458, 300, GelButton.Medium);
        At<BackButton>(page, 116, 640);
        At<CloseButton>(page, 232, 640);
        At<InfoButton>(page, 342, 640);
        At<RemoveButton>(page, 438, 640);
        At<TurnButton>(page, 544, 640).Back = true;
        At<TurnButton>(page, 660, 640);
        var chat = page.Add("Chat").At(776, 640, 104, 104).Add<IconButton>();
        chat.Symbol = Symbols.Chat;
        chat.Badge = "12";
        Button(page, Role.Secondary, "Small", 850, 600, 164, GelButton.Small);
        var second = Add<SecondTabs>(page, 66, 718, 948, SecondTabs.Height);
        foreach (string name in new[] { "Second tabs", "Gear", "Shards" }) second.AddTab(name);
        second.Selected = 0;
        second.All[1].Badge = "7";
        Add<Switch>(page, 400, 846, 132, 68).IsOn = true;
        Add<Switch>(page, 560, 846, 132, 68);
        var tick = Add<TickBox>(page, 730, 832, 290, 96);
        tick.Text = "A tick box";
        tick.IsOn = true;
        Add<SortButton>(page, 66, 834, 300, SortButton.Height).Text = "Sorted by";
        Draw(page, new Dots(4, 1), 440, 946, 200, 40);
        Amounts(page);
        Lists(page);
        Marks(page);
    }

    static void Amounts(Node page)
    {
        Draw(page, new Card(), 36, 1034, 490, 452);
        var life = Add<Gauge>(page, 70, 1070, 420, 30);
        life.Color = Look.Life;
        life.Value = .7f;
        life.Text = "1280";
        var mana = Add<Gauge>(page, 70, 1124, 420, 18);
        mana.Color = Look.Mana;
        mana.Value = .45f;

        var slider = Add<AmountSlider>(page, 60, 1222, 440, AmountSlider.Height);
        slider.Slider.Set(1, 5, 3);
        slider.FormatValue = value => value.ToString("0");
        Add<Stepper>(page, 60, 1342, 440, Stepper.Height).Text = "25";
    }

    static void Lists(Node page)
    {
        Draw(page, new Card(), 554, 1034, 490, 452);
        Add<WritingField>(page, 584, 1066, 430, WritingField.Height).Placeholder = "Your name";
        var list = Add<ListView>(page, 574, 1170, 450, 304);
        list.Spacing = 16;
        list.Padding = 8;
        // Nine cells of 84 with gaps of 16 need 9 * 84 + 8 * 16 = 884, far more than the list's
        // height of 304, so the scroll bar has something to show.
        list.Show<Line>(9, 84, (line, i) => line.Show(marked: i == 1));
        // The bar is a child of the page and knows the list through View. It starts at the list's
        // right edge, 574 + 450 = 1024.
        Add<ScrollBar>(page, 1024, 1070, ScrollBar.Width, 380).View = list;

        var section = Add<SectionButton>(page, 36, 1518, 490, SectionButton.Height);
        section.Text = "Section";
        section.Symbol = Symbols.World;
        section = Add<SectionButton>(page, 554, 1518, 490, SectionButton.Height);
        section.Text = "Open section";
        section.IsOpen = true;
    }

    static void Marks(Node page)
    {
        Draw(page, new Card(), 36, 1640, 1008, 244);
        Add<Heading>(page, 66, 1654, 300, 60).Text = "Heading";
        Add<Divider>(page, 390, 1654, 624, 60).Text = "Divider";
        At<Cost>(page, 178, 1756).Show(Symbols.Rice, "12500", true);
        At<Cost>(page, 426, 1756).Show(Symbols.Iron, "52000", false);
        Add<Cost>(page, 558, 1722, 270, Cost.Height).Show(Symbols.Mana, "900", "1240", false);
        At<Duration>(page, 910, 1756).Text = "45m";
        At<Countdown>(page, 170, 1838).Text = "01:24:30";
        var tag = At<Tag>(page, 410, 1838);
        tag.Text = "8(48)";
        tag.Symbol = Symbols.Stamina;
        At<GainMark>(page, 610, 1838).Text = "+2 ★";
        Draw(page, new Better(), 732, 1810, 56, 56);
        Draw(page, new Done(), 798, 1810, 56, 56);
        At<NewMark>(page, 906, 1838).Text = "NEW";
        At<Badge>(page, 984, 1838).Text = "4";
    }

    static void Dialogs(Node page)
    {
        AddPage(page, "Dialogs and lists").HasClose = true;
        var dialog = Add<DialogPanel>(page, 90, 216, 900, 390);
        dialog.Title = "A long title keeps clear";
        dialog.HasClose = true;
        // The text belongs to the page and not to the dialog, so it must be written after the
        // panel to lie over it. Its centre, 540, is the middle of a panel that reaches from 90 to
        // 990.
        Write(page, "The cross leaves without an answer.", 540, 346, Look.Large);
        dialog.AddButton("Gems", Role.Secondary, "36").Symbol = Symbols.Gem;
        dialog.AddButton("Upgrade", Role.Primary, "Upgrade");
        dialog = Add<DialogPanel>(page, 90, 660, 900, 400);
        Write(page, "Let go of this item?\nIt cannot come back.", 540, 778, Look.Large);
        dialog.AddButton("Keep", Role.Secondary, "Keep");
        dialog.AddButton("LetGo", Role.Danger, "Let go");
        var row = Add<ItemRow>(page, 62, 1100, 956, ItemRow.Height);
        row.Icon.Show(Symbols.Rice, 2);
        row.Show("Sack of rice", "An item row uses or sells one thing.");
        row.Marked = true;
        row.Button.Text = "Use";
        row = Add<ItemRow>(page, 62, 1304, 956, ItemRow.Height);
        row.Icon.Show(new Pile(Symbols.Rice, 2), 3);
        row.Show("Heap of rice", "The price is in gems.");
        row.Button.Role = Role.Secondary;
        row.Button.Symbol = Symbols.Gem;
        row.Button.Text = "90";
        row.Stock = "Left: 5";
        var speech = Add<Speech>(page, 36, 1712, 1008, 176);
        speech.Name = "Rosie";
        speech.Text = "Welcome to our garden!  庭へようこそ！";
        At<Tip>(page, 250, 1660).Show(430, "A tip explains one thing.");
        At<Pointer>(page, 560, 1650).Node.Scale = new(.7f);
        At<Message>(page, 820, 1590).Text = "Saved!";
    }

    static void Things(Node page)
    {
        AddPage(page, "Items and heroes");
        Draw(page, new Card(), 36, 184, 1008, 220);
        Draw(page, new Stars(5), 60, 220, 160, 32);
        Draw(page, new Stars(4), 250, 208, 240, 56);
        Draw(page, new QuestStars(0b011), 530, 208, 170, 55);
        Symbol[] values = [Symbols.Attack, Symbols.Defence, Symbols.Life, Symbols.Critical, Symbols.Dodge, Symbols.Power];
        for (int i = 0; i < 5; i++) Draw(page, new Emblem(i + 1), 755 + i * 56, 211, 50, 50);
        // One loop fills two groups side by side. The last crest ends at 61 + 5 * 100 + 66 = 627,
        // before the symbols start at 660. The values array needs an entry for each turn.
        for (int i = 0; i < 6; i++)
        {
            Draw(page, new RankCrest(i, true), 61 + i * 100, 295, 66, 66);
            Draw(page, values[i], 660 + i * 62, 302, 56, 56);
        }

        Draw(page, new Card(), 36, 436, 1008, 376);
        (int Rarity, Symbol? Thing, string Count, string Strength, int Stars)[] items =
        [
            (1, Symbols.Rice, "800", "", 0), (2, Symbols.Iron, "6500", "", 0), (3, SpriteOf("Icons/General/crystal-ball"), "6", "", 3),
            (4, SpriteOf("Icons/Battle/bomb"), "2", "", 4), (5, SpriteOf("Icons/General/ticket"), "3", "", 5),
            (3, SpriteOf("Icons/Booster/mana"), "1", "24h", 3),
        ];
        // The centres are 167 apart, so the sixth icon lies at 122 + 5 * 167 = 957 and ends at
        // 1026, inside the card's edge at 1044. A seventh item would need a higher bound here and
        // closer steps.
        for (int i = 0; i < 6; i++)
        {
            var item = items[i];
            page.Add("Item").At(122 + i * 167, 526, 138, 138).Add<ItemIcon>()
                .Show(item.Thing, item.Rarity, item.Count, item.Stars, i == 2, item.Strength);
        }
        // The icons grow while their centres stay 112 apart. The third has its centre at 324 and
        // ends at 382, right before the empty place at 383.
        foreach (var (i, size) in new[] { (0, 80), (1, 96), (2, 116) })
            page.Add("Item").At(100 + i * 112, 716, size, size).Add<ItemIcon>().Show(Symbols.Mana, i + 1, "2000");
        // Draw wants the corner: 383 and 647 are the centre 452, 716 less half of 138, which keeps
        // the empty place in line with the neighbours that are placed by their centres.
        Draw(page, new EmptyPlace(), 383, 647, 138, 138);
        page.Add("Hero").At(616, 716, 138, 138).Add<HeroIcon>().Show(SpriteOf("Character/10001/Icon"), 2, 4, "Lv.31");
        page.Add("Shard").At(778, 716, 146, 146).Add<ShardIcon>().Show(SpriteOf("Character/10004/Fragment"), "12");
        page.Add("Avatar").At(942, 716, 146, 146).Add<Avatar>().Show(SpriteOf("Character/10003/Icon"));

        Draw(page, new Card(), 36, 844, 1008, 346);
        // Written as a corner plus half the size, because At wants the centre: 62 + 116 = 178 and
        // 872 + 142 = 1014. The corners of the next two tiles follow in steps of 248.
        var tile = At<GearTile>(page, 62 + 116, 872 + 142);
        tile.Show(SpriteOf("Icons/Equip/rune-sword_1"), 1, 4, "Lv 24/40", "18.4%", Symbols.Attack);
        tile.Kept = true;
        tile = At<GearTile>(page, 310 + 116, 872 + 142);
        tile.Show(SpriteOf("Icons/Equip/winged-sword_2"), 2, 3, "Lv 12/30", "11.4%", Symbols.Attack);
        tile.Marked = true;
        tile = At<GearTile>(page, 558 + 116, 872 + 142);
        tile.Show(SpriteOf("Icons/Equip/necklace_4"), 4, 2, "Lv 8/20", "0.0%", Symbols.Attack);
        tile.ShowUsed("Team 1");
        tile.Info.Node.Active = false;
        page.Add("Gear").At(904, 946, 150, 150).Add<GearIcon>().Show(SpriteOf("Icons/Equip/warhammer_1"), 1, 4, "Lv.18");
        page.Add("Gear").At(904, 1104, 130, 130).Add<GearIcon>().Show(SpriteOf("Icons/Equip/gauntlet_2"), 2, 3, "Lv.12");

        // The four cards below share this look, so they differ just by their texts, their marks
        // and the smaller size of the last one.
        var hero = new HeroLook(SpriteOf("Character/10004/Thumb"), 1, 3, 2);
        var card = Add<HeroCard>(page, 48, 1226, 222, 296);
        card.Show(hero, "Lv.24", "1586", Symbols.Power);
        card.CanGrow = true;
        card = Add<HeroCard>(page, 300, 1226, 222, 296);
        card.Show(hero, "Lv.24", "Attacker");
        card.Chosen = true;
        card = Add<HeroCard>(page, 552, 1226, 222, 296);
        card.Show(hero, "Lv.24", "1586", Symbols.Power);
        card.ShowUsed("Team 1, 3");
        Add<HeroCard>(page, 822, 1226, 182, 246).Show(hero, "Lv.24");
        Add<WonHero>(page, 48, 1562, 230, 290).Show(new(SpriteOf("Character/10026/Thumb"), 5, 5), true);
        At<Material>(page, 912, 1715).Show(SpriteOf("Icons/Material/wood"), 1, "9", "7", false);
        At<Tip>(page, 536, 1804).Show(440, "Found on Owl Hill, from stage 4.", "Crystal ball", 3);
    }

    /// <summary>Every text size on every background, and the longest texts.</summary>
    static void Words(Node page)
    {
        var tabs = Add<Tabs>(page, 60, 176, 960, Tabs.Height);
        AddPage(page, Localize("Label_quest_stars"));
        // AddPage ran after the tabs were added, so they are moved behind its parts in the order,
        // and thus on top of them.
        tabs.Node.MoveLast();
        foreach (string id in new[] { "Label_build_buildings", "Label_build_decorations", "Label_team_other_colours" }) tabs.AddTab(Localize(id));
        tabs.Selected = 0;
        Draw(page, new Card(), 36, 276, 1008, 1608);
        // The top edge of the next free row. The loop and the blocks after it move it on as they
        // fill the page, so whatever is inserted must add its own height.
        float top = 296;
        foreach (float size in new[] { Look.Huge, Look.Title, Look.Large, Look.Body, Look.Small })
        {
            Text(new(size, Look.Dark), 0);
            Text(new(size, Look.White, Look.Deep(Look.Secondary)), 1, Look.Secondary);
            Text(new(size, Look.Cream), 2, Look.Glass);
            // A row takes 1.45 times the text size and a gap of 12: a size of 40 would need 58 +
            // 12 = 70.
            top += size * 1.45f + 12;

            // Reads size and top from the loop around it, so it must be called before top moves
            // on. The columns start at 60, 386 and 712. A ground is filled in before the label is
            // added, so that the text lies on it; without one, the card shows.
            void Text(TextStyle style, int column, SKColor? ground = null)
            {
                var place = page.Add("Text").FromTop(60 + column * 326, top, 308, size * 1.45f);
                if (ground is { } color) place.Add<Fill>().Color = color;
                place.AddLabel(style, Localize("Label_battle_won"));
            }
        }
        // The height depends on how the text wraps at a width of 948, so the label starts with
        // height 0. It is placed again with PreferredHeight once Wraps and Text are set.
        var story = page.Add("Story").FromTop(66, top + 10, 948, 0).AddLabel(new(Look.Body, Look.Dark, Align: SKTextAlign.Left));
        story.Wraps = true;
        story.Text = Localize("Hero_11001_story");
        story.Node.FromTop(66, top + 10, 948, story.PreferredHeight);
        top += story.PreferredHeight + 30;
        Button(page, Role.Secondary, Localize("Common_btn_no"), 66, top, 460, GelButton.Large);
        Button(page, Role.Primary, Localize("Common_btn_yes"), 554, top, 460, GelButton.Large);
        top += 180;
        var hero = Add<HeroCard>(page, 66, top, 222, 296);
        hero.Show(new(SpriteOf("Character/11001/Thumb"), 1, 3, 2), "Lv.24", Localize("Label_home_guild"));
        var won = Add<WonHero>(page, 320, top, 222, 296);
        won.Show(new(SpriteOf("Character/10004/Thumb"), 1, 3, 2), true);
        At<Tip>(page, 800, top + 310).Show(430, Localize("Item_1_info"), Localize("Item_1_name"), 3);
        var speech = Add<Speech>(page, 66, 1650, 948, 200);
        speech.Name = Localize("Hero_11001_name");
        speech.Text = Localize("Item_7_info");
    }

    /// <summary>Things in the world and above it, and the frames of a page.</summary>
    static void Stages(Node page)
    {
        AddPage(page, "Stages and the garden");
        Draw(page, new Glass(), 36, 184, 1008, 400);
        Draw(page, new Fitted(SpriteOf("Map/Sprite/Building/building_01/4")), 70, 340, 210, 210);
        Draw(page, new Fitted(SpriteOf("Map/Sprite/Building/building_02/3")), 310, 340, 210, 210);
        Draw(page, new Fitted(SpriteOf("Map/Sprite/Building/building_06/2")), 550, 300, 240, 250);
        At<CollectBubble>(page, 175, 330).Symbol = Symbols.Rice;
        var full = At<CollectBubble>(page, 415, 330);
        full.Symbol = Symbols.Iron;
        full.IsFull = true;
        var work = At<ProgressTag>(page, 670, 250);
        work.Symbol = Symbols.Hammer;
        work.Show("01:24:30", .4f);
        Draw(page, new Halo(36), 856, 310, 144, 144);
        Named(Add<Tile>(page, 856, 310, 144, 144));

        Add<Keeper>(page, 36, 560, 560, Keeper.Height).Show(10027);
        // Ring, shadow and figure share the point 840, 935: 690 + 150 and 890 + 45 for the ring,
        // 760 + 80 and 920 + 15 for the shadow. The figure comes last, to stand over both.
        Draw(page, new LightRing(3), 690, 890, 300, 90);
        Draw(page, new FootShadow(), 760, 920, 160, 30);
        At<FigureView>(page, 840, 935).Show(["Character/10003/Prefab"]);
        Draw(page, new Card(), 36, 1010, 1008, 348);
        var team = Add<TeamRow>(page, 56, 1030, 968, TeamRow.Height);
        // Levels and strengths are worked out from the place, so that the heroes differ: the first
        // gets Lv.9 and 612, the fourth 12 * 3 + 9 = Lv.45 and 740 * 3 + 612 = 2832.
        foreach (var (place, id) in new[] { 11001, 10001, 10003, 10011 }.Index())
            team.Show(place, new(SpriteOf($"Character/{id}/Thumb"), place + 1, place + 2, place), $"Lv.{12 * place + 9}", $"{740 * place + 612}");

        var sheet = Add<Sheet>(page, 0, 1400, Canvas.Width, 520);
        sheet.Title = "Choose from a sheet";
        sheet.HasSort = true;
        sheet.Sort.Text = "Level";
        // Tray, well and foot are children of the page, and lie over the sheet because they are
        // added after it. Foot and sheet both end at 1920.
        Draw(page, new Tray(), 36, 1550, 490, 110);
        Draw(page, new Well(), 554, 1550, 490, 110);
        Draw(page, new Foot(), 0, 1720, Canvas.Width, 200);
        Button(page, Role.Primary, "On the foot", 290, 1756, 500, GelButton.Large);
    }

    static void SignsAndSymbols(Node page)
    {
        const int Columns = 7;
        AddPage(page, "Signs and symbols");
        Draw(page, new Card(), 36, 184, 1008, 1700);
        // Reflection reads the public fields of both classes, so a new symbol turns up here by
        // itself. GetValue(null) works for static fields alone, and the cast throws for a value of
        // another type.
        var named = typeof(Signs).GetFields().Concat(typeof(Symbols).GetFields()).Select(field => (field.Name, (Symbol)field.GetValue(null)!));
        (string Name, Symbol Symbol)[] all =
        [
            .. named, ("Calendar", new CalendarLeaf(7)), ("Pile", new Pile(Symbols.Iron, 3)), ("Auto", new AutoSign(Look.White)),
            ("Speed", new SpeedSign(Look.White)),
        ];
        foreach (var (index, (name, symbol)) in all.Index())
        {
            // The grid fills row by row: index 9 goes to column 2 of row 1, at 120 + 280 = 400 and
            // 300 + 236 = 536. Seven rows, or 49 symbols, fit on the card; the next row would lie
            // at 1952, below the card's end at 1884.
            float x = 120 + index % Columns * 140, y = 300 + index / Columns * 236;
            var button = At<IconButton>(page, x, y, 112);
            button.Role = Role.Tool;
            button.Symbol = symbol;
            Write(page, name, x, y + 90, 22);
        }
    }

    /// <summary>Packed figures and effects as the engine plays them, half a second after the start.</summary>
    static void Played(Node page)
    {
        AddPage(page, "Played by the engine");
        Draw(page, new Card(), 36, 184, 1008, 1130);
        string[] heroClips = ["idle", "attack", "skill", "hit", "win", "lose"];
        // Clips and heroes go in pairs: hero 10004 plays "idle" and hero 10009 plays "lose".
        foreach (var (index, clip) in heroClips.Index()) Play($"Character/{10004 + index}/Prefab", clip, index);
        string[] monsterClips = ["idle", "attack", "damage"];
        // Monsters 4, 10 and 16 take places 6 to 8, right after the heroes, and so form the third
        // row.
        foreach (var (index, clip) in monsterClips.Index()) Play($"Monster/{4 + 6 * index}/Prefab", clip, heroClips.Length + index);

        Draw(page, new Glass(Alpha: 255), 36, 1346, 1008, 538);
        foreach (var (index, address) in new[] { "VFX/Growth/level_3", "VFX/Growth/rank_2", "VFX/Growth/star_1" }.Index())
        {
            // Value throws for an address that isn't found, so a missing effect stops the page
            // instead of leaving a gap.
            var (plan, colour) = Effects.Find(address)!.Value;
            var effect = At<EffectView>(page, 220 + index * 320, 1640);
            effect.Effect = Baking.Bake(plan, colour);
            effect.Node.Scale = new(.6f);
        }

        // Three figures share a row: place 5 goes to 220 + 2 * 320 = 860 and 510 + 360 = 870.
        void Play(string address, string clip, int place)
        {
            float x = 220 + place % 3 * 320, y = 510 + place / 3 * 360;
            var figure = At<FigureView>(page, x, y);
            figure.Node.Scale = new(.9f);
            // The pose in the picture depends on this speed and on the time that Show steps, so a
            // change to either shows another moment of the clips.
            figure.Speed = .5f;
            figure.Show([address], clip);
            Write(page, clip, x, y + 30, Look.Small);
        }
    }

    /// <summary>All controls: at rest, pressed or active, and disabled.</summary>
    static void States(Node page)
    {
        AddPage(page, "Free, pressed, not possible").Room = 800;
        Draw(page, new Card(), 36, 184, 1008, 1700);
        float top = 208;
        int finger = 0;
        // Show calls make at once, so each button gets the top of its own row, although the
        // lambdas share one variable that moves on.
        foreach (var (role, height) in new[] { (Role.Primary, GelButton.Large), (Role.Secondary, GelButton.Medium), (Role.Danger, GelButton.Small) })
            Show(height, x => Button(page, role, $"{role}", x, top, 300, height));
        // At wants the centre: x + 150 is the middle of a column 300 wide, and top + 50 the middle
        // of a row of 100.
        Show(100, x => At<BackButton>(page, x + 150, top + 50));
        Show(144, x => Named(At<Tile>(page, x + 150, top + 72, 144)));
        Show(SortButton.Height, x => Add<SortButton>(page, x, top, 300, SortButton.Height), button => button.Text = "Level");
        Show(SectionButton.Height, x => Add<SectionButton>(page, x, top, 300, SectionButton.Height), button => button.Text = "Sound");
        Show(68, x => At<Switch>(page, x + 150, top + 34), toggle => toggle.IsOn = true);
        Show(68, x => Add<TickBox>(page, x + 40, top, 260, 68), box => box.Text = "I agree");
        // The row holds what AddTab returns, so that is what gets pressed and disabled.
        Show(SecondTabs.Height, x => Add<SecondTabs>(page, x, top, 300, SecondTabs.Height).AddTab("Gear"));
        top += 60;
        Show(SummonButton.Height, x => Add<SummonButton>(page, x, top, 300, SummonButton.Height), button =>
        {
            button.Times = "×10";
            button.Coin = Symbols.Gem;
            button.Price = "2800";
            button.Guarantee = "One with 4 stars";
        });
        Show(WritingField.Height, x => Add<WritingField>(page, x, top, 300, WritingField.Height), field => field.Text = "Rosie");

        // Makes a control three times, at 66, 390 and 714: the first stays as it is, the second is
        // pressed or selected, and the third is disabled. The height just moves top on, by 30 more
        // than its value, so it must agree with the size that make gives.
        void Show<T>(float height, Func<float, T> make, Action<T>? fill = null) where T : Control
        {
            T[] row = [make(66), make(390), make(714)];
            foreach (var control in row) fill?.Invoke(control);
            // One finger is pressed per frame, and each press would deselect the text field, so the field is selected at the end.
            if (row[1] is InputField field) page.DoFade(1, .3).OnComplete(field.Select);
            else page.Host.Touches.Enqueue(new Input.Touch(TouchPhase.Began, finger++, row[1].Node.ToCanvas(row[1].Node.Middle)));
            row[2].Interactable = false;
            top += height + 30;
        }
    }

    /// <summary>
    /// Returns the tile it was given, so that the call can wrap At or Add inside one expression.
    /// </summary>
    static Tile Named(Tile tile)
    {
        tile.Symbol = Symbols.Shop;
        tile.Text = "Shop";
        tile.Tint = Look.Danger;
        return tile;
    }

    /// <summary>
    /// Build makes the parts, Show fills them, and Arrange fits them to the cell. Show uses both
    /// fields, so Build must have run before it.
    /// </summary>
    sealed class Line : ListCell
    {
        Sketch row = null!;
        Label text = null!;

        protected override void Build()
        {
            row = Node.Add("Row").AddSketch();
            text = Node.Add("Text").AddLabel(new(34, Look.Dark, Align: SKTextAlign.Left));
        }

        /// <summary>
        /// Sets drawing and text in both cases, so a cell that is shown again keeps nothing of its
        /// former row.
        /// </summary>
        public void Show(bool marked)
        {
            row.Drawing = new Row(marked);
            text.Text = marked ? "The marked row" : "A row of a list";
        }

        protected override void Arrange()
        {
            // Both parts follow the size of the cell: at a width of 430, the row spans 10 to 420
            // and the text 40 to 390.
            row.Node.FromTop(10, 0, Node.Size.X - 20, Node.Size.Y);
            text.Node.FromTop(40, 0, Node.Size.X - 80, Node.Size.Y);
        }
    }
}
