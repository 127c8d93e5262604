/*
 * Fills the cells from AddRows with the rewards, and sends these to their counters when the player
 * closes the dialog. Set keeps the rewards and the nodes of their cells in the same order, and
 * OnClickClose passes both on. Set appends to items without clearing it, so the two match only if
 * it runs once for each dialog.
 */
using Game.Character;

namespace Game.Item;

/// <summary>Shows what the player has just received. Before it closes, the rewards fly to their counters.</summary>
public sealed partial class DialogReceiveItem : DialogBehaviour
{
    readonly List<Node> items = [];
    IReadOnlyList<ObjData> rewards = [];
    Action? onClose;

    protected override void Init()
    {
        okBtn.OnClickExt(OnClickClose, UiSound.Cancel);
        panel.Close.OnClickExt(OnClickClose, UiSound.Cancel);
    }

    /// <param name="title">A text id.</param>
    public void Set(string title, IReadOnlyList<ObjData> itemList, Dictionary<int, CharaDataForCheck> oldCharaRarity, Action? onClose)
    {
        panel.Title = Localize(title);
        Set(itemList, oldCharaRarity, onClose);
    }

    /// <param name="oldCharaRarity">
    /// The heroes before the rewards, from <see cref="CharaDataForCheck.GetCharaRarityDict"/>. New heroes are added to it.
    /// </param>
    public void Set(IReadOnlyList<ObjData> itemList, Dictionary<int, CharaDataForCheck> oldCharaRarity, Action? onClose = null)
    {
        rewards = itemList;
        this.onClose = onClose;
        foreach (var (row, reward) in AddRows(itemList.Count).Zip(itemList))
        {
            items.Add(row.Node);
            if (reward.Type == ObjType.Chara) ShowHero(row, reward, oldCharaRarity);
            else
            {
                row.Set(reward.Type, reward.Id, reward.Num);
                row.ShowHideNewGo(ItemUtility.IsNewItem(Player, reward.Type, reward.Id, reward.Num));
            }
            row.SetCallback((type, id) => ItemInfoUI.ShowItemDetail(Manager, type, id, itemNum: reward.Num));
        }
    }

    static void ShowHero(MailItemUI row, ObjData reward, Dictionary<int, CharaDataForCheck> roster)
    {
        // For a hero, reward.Num is the rarity and not an amount. A hero who is already in the
        // roster is shown as the shards for that rarity.
        if (roster.TryGetValue(reward.Id, out var known))
        {
            roster[reward.Id] = known with { Rarity = Math.Max(known.Rarity, reward.Num) };
            row.SetCharaPiece(reward.Id, CharacterUtility.GetShards(Player.Tables.Core, reward.Num));
            return;
        }
        // Entered at once, so that a second copy in the same list takes the branch above: two of
        // one new hero give one cell marked as new and one with shards.
        roster[reward.Id] = new(reward.Id, reward.Num, ShardNum: 0);
        row.Set(reward.Type, reward.Id, reward.Num);
        row.ShowHideNewGo(true);
    }

    void OnClickClose()
    {
        // Both buttons lead here. Input is held from now on, and onClose is passed to Answer only
        // when the collecting calls back.
        InputManager.Hold(this);
        RewardCollect.Instance.Collect(rewards, items, () => Answer(onClose));
    }
}
