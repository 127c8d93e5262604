namespace Game.Battle.Dialogs;

partial class DialogCoreDetail
{
    protected const float Width = DialogPanel.Width - 2 * Left;
    const float Left = 60, Top = 80, PartGap = 28, CardInset = 32;
    /// <summary>The half row at the end shows that the list can be scrolled.</summary>
    const float MaxRowsSeen = 6.5f;

    Button blocker = null!;
    DialogPanel panel = null!;
    Node parts = null!;
    float height;

    protected override void Build()
    {
        base.Build();
        panel = AddPanel();
        parts = Root.Add("Parts");
        // The pivot is the upper left corner, so that the parts keep their places whatever the height of the panel.
        parts.Pivot = new(0, 1);
        blocker = Root.Add("Blocker").Add<Button>();
    }

    /// <summary>Adds a part below all others.</summary>
    protected Node AddPart(string name, float partHeight)
    {
        var part = parts.Add(name).FromTop(0, height, Width, partHeight);
        height += partHeight + PartGap;
        return part;
    }

    /// <summary>Adds a number with its symbol to a node.</summary>
    protected static Label AddValue(Node well, Symbol symbol, string value)
    {
        well.AddSketch(new Well(26));
        well.Add("Symbol").At(46, well.Size.Y / 2 + 2, 64, 64).AddSketch(symbol);
        return well.Add("Value").FromTop(86, 2, well.Size.X - 100, well.Size.Y).AddLabel(Styles.Large.Left(), value);
    }

    /// <summary>Adds a card with a skill. Its height depends on the description.</summary>
    /// <param name="nameLeft">Where the name begins. A larger value leaves room for a picture.</param>
    /// <param name="headHeight">The height of the part above the description.</param>
    protected Node AddSkill(string name, string description, float nameLeft = CardInset, float headHeight = 92)
    {
        var card = parts.Add("Skill");
        card.AddSketch(new Tray());
        var text = card.Add("Description").AddLabel(Styles.Body.Left(), description);
        text.Wraps = true;
        text.Node.Size = new(Width - 2 * CardInset, 0);
        float textHeight = description == "" ? 0 : text.PreferredHeight, cardHeight = headHeight + textHeight + 26;
        card.FromTop(0, height, Width, cardHeight);
        text.Node.FromTop(CardInset, headHeight, Width - 2 * CardInset, textHeight);
        card.Add("Name").FromTop(nameLeft, 28, Width - nameLeft - CardInset, 64).AddLabel(Styles.Large.Left(), name);
        height += cardHeight + PartGap;
        return card;
    }

    /// <summary>Adds the list of the fighter's lasting effects as the last part, and centres the dialog on the screen.</summary>
    protected void Finish(string name, string[] buffs)
    {
        const float headingHeight = 56;
        float listHeight = Math.Min(buffs.Length, MaxRowsSeen) * DialogCoreDetailEffectCell.Step;
        var effects = AddPart("Effects", headingHeight + listHeight);
        effects.Add("Heading").FromTop(0, 0, Width, 44).Add<Heading>().Text = Localize("Label_battle_effects");
        var list = effects.Add("Buffs").FromTop(-Look.Gap, headingHeight, Width + 2 * Look.Gap, listHeight).Add<ListView>();
        effects.Add("ScrollBar").FromTop(Width + Look.Gap / 2, headingHeight, ScrollBar.Width, listHeight).Add<ScrollBar>().View = list;
        list.Show<DialogCoreDetailEffectCell>(buffs.Length, DialogCoreDetailEffectCell.Step, (cell, i) => cell.Setup(buffs[i]));

        Fit(Top + height + PartGap);
        panel.Title = name;
        parts.At(Left, Top);
        blocker.Node.At(Root.Size.X / 2, Root.Size.Y / 2, Canvas.Width, Canvas.Height);
        // A list that scrolls has to receive the finger and the wheel.
        if (buffs.Length > MaxRowsSeen) parts.MoveLast();
    }
}
