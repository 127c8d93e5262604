using Game.UI;

namespace Game.Character;

/// <summary>A hero of the player in a list or a team, with the value by which the list is sorted.</summary>
public sealed class CharaThumb : Component
{
    AssetSlot<Sprite> portrait = null!;

    public HeroCard Card { get; private set; } = null!;
    public CharaData? CharaData { get; private set; }
    /// <summary>Whether the level is shown with its maximum.</summary>
    public bool ShowsMaxLevel { get; set; }

    protected override void Build()
    {
        portrait = Node.Add<AssetSlot<Sprite>>();
        Card = Node.Add<HeroCard>();
    }

    /// <summary>Makes it a button on which a long press does not count as a tap. New callbacks replace the previous ones.</summary>
    public void SetCallback(Action<CharaData> onThumbClicked, Action<CharaData>? onThumbLongPress = null) =>
        IconPressArea.On(Node).SetCallbacks(() => onThumbClicked(CharaData!), () => onThumbLongPress?.Invoke(CharaData!));

    /// <param name="hasBadge">Whether to show the badge of a hero who can grow.</param>
    public void Set(CharaData charaData, CharaSortingMode sortingMode = CharaSortingMode.Power, bool hasBadge = false)
    {
        CharaData = charaData;
        var tables = Player.Tables.Core;
        if (tables.CharacterTable.Find(charaData.MasterId) is not { } kind) return;
        var (value, symbol) = GetStatus(tables, charaData, kind, sortingMode);
        string level = CommonFunc.FormatLevel(charaData.Level) + (ShowsMaxLevel ? $"/{Player.GetCharaMaxLevel(charaData)}" : "");
        portrait.Load(AssetAddress.CharacterThumb(kind), sprite =>
            Card.Show(new(sprite, kind.Attribute, charaData.Rarity, charaData.CharaRank), level, value, symbol));
        Card.CanGrow = hasBadge;
        // A rank costs only the hero's own shards. A rich player could pay a star for most heroes, so only those of the team for quests announce one.
        Card.CanAscend = hasBadge && (CanDo(CharaStrengthMode.RankUp) || IsOnQuests(charaData) && CanDo(CharaStrengthMode.RarityUp));

        bool CanDo(CharaStrengthMode step) => Player.CheckGrowth(charaData, step) == Result.Ok;
    }

    /// <summary>Whether the hero is in the team that goes on quests.</summary>
    static bool IsOnQuests(CharaData chara) => Player.CharaComp.GetDeck(Player.BaseComp.QuestDeckId)?.Charas.Contains(chara.MasterId) == true;

    static (string Value, Symbol? Symbol) GetStatus(CoreTables tables, CharaData chara, CharacterTableRecord kind, CharaSortingMode mode) => mode switch
    {
        CharaSortingMode.Atk => ($"{CharacterUtility.GetStatus(tables, chara).Atk}", Symbols.Attack),
        CharaSortingMode.Def => ($"{CharacterUtility.GetStatus(tables, chara).Def}", Symbols.Defence),
        CharaSortingMode.Hp => ($"{CharacterUtility.GetStatus(tables, chara).Hp}", Symbols.Life),
        CharaSortingMode.Type => (CharaTexts.Type(kind), null),
        _ => ($"{CharacterUtility.CalcCharaPower(tables, chara)}", Symbols.Power),
    };
}
