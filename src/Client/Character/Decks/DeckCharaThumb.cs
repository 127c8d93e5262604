/*
 * Draws one place of a team and folds it to the part that is being edited. Build creates all parts
 * once; Set then fills them from the team and ends with UpdateLayout, which shows, hides and moves
 * them for the mode. The hero appears in two forms, as a full card and as a low strip with the
 * face, and the strip replaces the card while equipment is edited. Both are filled on each Set, so
 * a change of mode needs no other data.
 */
using Game.Equip;

namespace Game.Character;

/// <summary>What the team editor is editing. The page of the team folds to the part that is edited.</summary>
public enum DeckEditMode { None, Chara, Equip, Item, Rearrange }

/// <summary>One of the five places of a team, with its hero, the hero's power and the equipment.</summary>
public sealed class DeckCharaThumb : Component
{
    public const float Width = 182;
    /// <summary>
    /// FaceSize is 158, slightly more than the 154 of the strip's window, so the picture fills its
    /// width and the mask cuts off the rest.
    /// </summary>
    const float HeroHeight = 350, FaceHeight = 112, EquipHeight = 426, Inset = 10, EquipSize = 142, FaceSize = Width - 24;

    Sketch ground = null!, faceGround = null!;
    Node halo = null!, hero = null!, equip = null!, noHero = null!;
    CharaThumb charaThumb = null!;
    Picture face = null!;
    Label charaPowerText = null!, equipPowerText = null!;
    EquipInfoUI equipInfoUI = null!;
    DeckEquipStatusUI equipStatusUi = null!;

    /// <summary>The position in the team, from 0.</summary>
    public int CharaIndex { get; private set; }
    public PressArea CharaButton { get; private set; } = null!;
    public PressArea EquipButton { get; private set; } = null!;
    /// <summary>Covers the whole place while the equipment or the order is edited.</summary>
    public Button PlaceButton { get; private set; } = null!;
    public PlaceButtons Corners { get; private set; } = null!;

    /// <summary>
    /// Gives 350 for heroes and items, 112 + 426 = 538 for equipment, and 350 + 426 + 20 = 796 when
    /// both parts are visible. UpdateLayout sizes the ground, the halo and PlaceButton with it.
    /// </summary>
    public static float HeightIn(DeckEditMode mode) => mode switch
    {
        DeckEditMode.Chara or DeckEditMode.Item => HeroHeight,
        DeckEditMode.Equip => FaceHeight + EquipHeight,
        _ => HeroHeight + EquipHeight + 20,
    };

    protected override void Build()
    {
        halo = Node.Add("Halo");
        halo.AddSketch(new Halo());
        ground = Node.Add("Ground").AddSketch();
        BuildHero();
        faceGround = Node.Add("Face").FromTop(14, 14, Width - 28, 96).AddSketch();
        var window = faceGround.Node.Add("Window").FromTop(0, 0, Width - 28, 96);
        window.Mask = new(18);
        face = window.Add("Picture").At(Width / 2 - 14, 33, FaceSize, FaceSize).Add<Picture>();

        equip = Node.Add("Equip").FromTop(0, 0, Width, EquipHeight);
        equip.AddRule(18, 0, Width - 36);
        equipInfoUI = equip.Add("Gear").At(Width / 2, 90, EquipSize, EquipSize).Add<EquipInfoUI>();
        EquipButton = equipInfoUI.Node.Add<PressArea>();
        EquipInfoUI.LimitClicks(EquipButton);
        equipStatusUi = equip.Add("Values").FromTop(10, 176, Width - 18, 235).Add<DeckEquipStatusUI>();
        // Added after the hero and the equipment, which it has to cover, but before the corner
        // buttons, which must stay within reach while it is active.
        PlaceButton = Node.Add("Place").Add<Button>();
        Corners = Node.Add("Corners").At(Width / 2, 0, Width - 24, 0).Add<PlaceButtons>();
    }

    void BuildHero()
    {
        const float cardWidth = Width - 2 * Inset, cardHeight = 222;
        hero = Node.Add("Chara").FromTop(0, 0, Width, HeroHeight);
        var card = hero.Add("Hero").FromTop(Inset, Inset, cardWidth, cardHeight);
        // The press area is on the node that holds both the card and the empty frame, so a place
        // without a hero can be pressed too.
        CharaButton = card.Add<PressArea>();
        charaThumb = card.Add("Card").FromTop(0, 0, cardWidth, cardHeight).Add<CharaThumb>();
        charaThumb.ShowsMaxLevel = true;
        noHero = card.Add("Empty").FromTop(0, 0, cardWidth, cardHeight);
        noHero.Add("Plus").At(cardWidth / 2, 88, cardWidth - 6, cardWidth - 6).AddSketch(new EmptyPlace());
        noHero.Add("Level").FromTop(0, 172, cardWidth, 44).AddLabel(Styles.SoftSmall, "--/--");
        charaPowerText = hero.Add("Power").At(Width / 2, 272, cardWidth, 56).AddLabel(Styles.Title);
        equipPowerText = hero.Add("Added").At(Width / 2, 318, cardWidth, 36).AddLabel(Styles.Small);
    }

    public void Set(Deck deck, int charaIndex, DeckEditMode mode, bool isSelected)
    {
        CharaIndex = charaIndex;
        var chara = Player.CharaComp.GetChara(deck.Chara[charaIndex]);
        var piece = Player.CharaComp.GetEquipment(deck.Equip[charaIndex]);
        ShowHero(Player.Tables.Core, chara, piece);
        equipInfoUI.Set(piece);
        equipStatusUi.InitEquipStatus(piece);
        // The corner buttons act on what the place holds, so they appear only if the selected
        // place has something of the edited kind. OnInfoBtnClicked relies on this when it looks up
        // the hero without a null check.
        Corners.Node.Active = isSelected && (mode == DeckEditMode.Chara && chara is not null || mode == DeckEditMode.Equip && piece is not null);
        UpdateLayout(mode, isSelected);
    }

    void ShowHero(CoreTables tables, CharaData? chara, EquipmentData? piece)
    {
        // An empty place has no hero and is looked up as 0. Everything below takes a missing table
        // entry as the sign of an empty place.
        var kind = tables.CharacterTable.Find(chara?.MasterId ?? 0);
        noHero.Active = kind is null;
        charaThumb.Node.Active = kind is not null;
        if (kind is not null) charaThumb.Set(chara!);
        faceGround.Drawing = kind is null ? new Tray(18) : new Sticker(Look.Paper, 18);
        face.Show(kind is null ? [] : AssetAddress.CharacterIcon(kind));

        // The share of the equipment is the difference between the power with it and without it:
        // 1200 with and 1000 without give "1200" and "(+200)".
        int total = CharacterUtility.CalcCharaPowerWithEquipment(tables, chara, piece), added = total - CharacterUtility.CalcCharaPower(tables, chara);
        charaPowerText.Text = total > 0 ? $"{total}" : "--";
        // The format has no section for zero, so equipment that adds nothing shows "(+0)". Dashes
        // appear only if there is no power at all.
        equipPowerText.Text = total > 0 ? $"({added:+0;-0})" : "(+--)";
        equipPowerText.Style = Styles.Small with { Color = added > 0 ? Look.Good : Look.Soft };
    }

    /// <summary>Arranges the place for a mode. The node keeps its position; only the parts below its upper edge change.</summary>
    void UpdateLayout(DeckEditMode mode, bool isSelected)
    {
        bool editsEquip = mode == DeckEditMode.Equip;
        foreach (var whole in (Node[])[halo, ground.Node, PlaceButton.Node]) whole.FromTop(0, 0, Width, HeightIn(mode));
        halo.Active = isSelected;
        ground.Drawing = new Row(isSelected);
        hero.Active = !editsEquip;
        faceGround.Node.Active = editsEquip;
        equip.Active = mode is not (DeckEditMode.Chara or DeckEditMode.Item);
        // Moves up below the face strip, to 118, while equipment is edited; otherwise it starts
        // below the hero part, at 356.
        equip.FromTop(0, editsEquip ? FaceHeight + 6 : HeroHeight + 6, Width, EquipHeight);
        PlaceButton.Node.Active = editsEquip || mode == DeckEditMode.Rearrange;
        // In the other modes the inner buttons must not react: PlaceButton takes the taps for
        // equipment and rearranging, and while items are edited the place takes none.
        hero.Interactable = equip.Interactable = mode is DeckEditMode.None or DeckEditMode.Chara;
        Corners.Node.At(Width / 2, editsEquip ? FaceHeight + 22 : 6);
    }
}
