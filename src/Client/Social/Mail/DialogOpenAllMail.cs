using Game.Character;
using Game.Item;

namespace Game.Social;

/// <summary>Shows everything that "Collect all" has brought. For a hero that the player already had, it shows the shards.</summary>
public sealed partial class DialogOpenAllMail : DialogBehaviour
{
    /// <param name="Gift">The gift as it was received.</param>
    /// <param name="Shards">The number of shards, for a hero that the player already had.</param>
    public sealed record MailReward(ObjData Gift, int? Shards = null);

    public IReadOnlyList<MailReward> Rewards { get; private set; } = [];

    protected override void Init() => okBtn.OnClickExt(CloseDialog, UiSound.Select);

    /// <param name="oldCharaRarity">The heroes before the gifts were received.</param>
    public void Set(List<ObjData> gifts, Dictionary<int, CharaDataForCheck> oldCharaRarity, string info)
    {
        HashSet<int> known = [.. oldCharaRarity.Keys];
        Rewards = gifts.ConvertAll(gift => new MailReward(gift, BringsShards(gift) ? CharacterUtility.GetShards(Player.Tables.Core, gift.Num) : null));
        ItemTexts.PlaySE(gifts);
        UpdateLayout(info);
        list.Show<RewardCell>(Rewards.Count, RowHeight, (cell, i) => cell.Set(Rewards[i], Manager), Columns);
        list.RefreshList(isUseAnimation: true);

        // If a new hero comes twice, the second one is turned into shards.
        bool BringsShards(ObjData gift) => gift.Type == ObjType.Chara && !known.Add(gift.Id);
    }

    sealed class RewardCell : ListCell
    {
        MailItemUI view = null!;
        MailReward reward = null!;
        DialogManager dialogs = null!;

        protected override void Build()
        {
            view = Node.Add("Reward").At(Node.Size.X / 2, Node.Size.Y / 2, IconSize, IconSize).Add<MailItemUI>();
            view.SetCallback((type, id) => ItemInfoUI.ShowItemDetail(dialogs, type, id, itemNum: reward.Gift.Num));
        }

        public void Set(MailReward reward, DialogManager dialogs)
        {
            this.reward = reward;
            this.dialogs = dialogs;
            if (reward.Shards is { } shards) view.SetCharaPiece(reward.Gift.Id, shards);
            else view.Set(reward.Gift.Type, reward.Gift.Id, reward.Gift.Num);
        }
    }
}
