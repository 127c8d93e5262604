namespace Game.Character;

/// <summary>Shows heroes one at a time, such as those that a reward or a banner offers. The player need not own them.</summary>
public sealed partial class DialogCharaDetail : DialogBehaviour
{
    IReadOnlyList<CharaData> charaDataList = [];
    int charaIndex;
    bool isFullyGrown;
    CharacterTableRecord? kind;

    static MasterSet Tables => Player.Tables;

    protected override void Init()
    {
        leftBtn.OnClickExt(() => Turn(-1), UiSound.Select);
        rightBtn.OnClickExt(() => Turn(1), UiSound.Select);
        okBtn.OnClickExt(CloseDialog, UiSound.Select);
        numbers.SkillButton.OnClickExt(
            () => DialogSkillDesc.Open(Manager, kind?.ActiveSkillId(CharacterUtility.GetCharaMaxSkillLevel(Tables.Core)) ?? 0), UiSound.Select);
    }

    /// <summary>Shows the heroes among some rewards. Each has the highest values that are possible with the given number of stars.</summary>
    public void Set(IEnumerable<ObjData> entries, int defaultIndex = 0)
    {
        isFullyGrown = true;
        Set([.. entries.Where(entry => entry.Type == ObjType.Chara).Select(AtMaximum)], defaultIndex);
    }

    public void Set(IReadOnlyList<CharaData> characters, int defaultIndex = 0)
    {
        charaDataList = characters;
        leftBtn.Node.Active = rightBtn.Node.Active = characters.Count > 1;
        SetCharaIndex(defaultIndex);
    }

    static CharaData AtMaximum(ObjData entry)
    {
        int rarity = Math.Clamp(entry.Num, 1, CharacterUtility.GetCharaMaxRarity(Tables.Core)), rank = CharacterUtility.GetCharaMaxRank(Tables);
        return new() { MasterId = entry.Id, Rarity = rarity, CharaRank = rank, Level = Tables.Chara.GetCharaMaxLevel(rarity, rank) };
    }

    void Turn(int by) => SetCharaIndex((charaIndex + by + charaDataList.Count) % charaDataList.Count);

    void SetCharaIndex(int index)
    {
        if (index < 0 || index >= charaDataList.Count) return;
        charaIndex = index;
        kind = Tables.Core.CharacterTable.Find(charaDataList[index].MasterId);
        if (kind is not null) Show(charaDataList[index], kind);
    }
}
