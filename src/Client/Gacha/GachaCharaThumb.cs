using Game.Item;

namespace Game.Gacha;

/// <summary>
/// A card of a result: the hero's portrait or, for a hero that the player already has, the shards with the stars that were drawn. A click shows details.
/// </summary>
public sealed class GachaCharaThumb : Component
{
    public const float Width = 230, Height = 290;

    Node card = null!;

    protected override void Build()
    {
        Node.Size = new(Width, Height);
        card = Node.Add("Card").FromTop(0, 0, Width, Height);
    }

    DialogManager Dialogs => Node.FindAbove<MenuUIBase>()!.DlgMgr;

    /// <summary>Shows a reward. It may be called only once.</summary>
    /// <param name="allowsRankUp">Whether its shards were the last that the hero needed for the next rank.</param>
    public void Set(GachaRewardCharaChangedData reward, bool allowsRankUp)
    {
        var tables = Player.Tables.Core;
        if (tables.CharacterTable.Find(reward.Chara.MasterId) is not { } hero)
        {
            card.Add<WonHero>().Show(new(null, 1, 1), isNew: false);
            return;
        }
        int rarity = reward.GetRarity(tables);
        if (rarity >= CharaResultBehaviour.RareStars) AddLight(rarity);
        bool isNew = reward.Type == GachaRewardCharaChangedDataType.GetNewChara;
        bool isShards = reward.Type == GachaRewardCharaChangedDataType.ShardNumAdd;
        if (isShards) ShowShards(hero, rarity, reward.Chara.ShardNum);
        else ShowHero(hero, rarity, isNew);
        // Cards that raise a hero's stars say so, even if they show shards.
        bool bringsStars = !isNew && reward.Chara.Rarity > reward.OldRarity;
        if (bringsStars)
            card.Add("StarGain").At(Width - 60, 10).Add<GainMark>().Text = Localize("Label_summon_stars_mark", reward.Chara.Rarity - reward.OldRarity);
        if (allowsRankUp)
        {
            // Below another mark it moves to the lower edge and, under a number of shards, has less room.
            var (y, scale) = !isNew && !bringsStars ? (10, 1) : isShards ? (Height + 6, .8f) : (Height, 1);
            var mark = card.Add("RankGain").At(Width / 2, y).Add<GainMark>();
            mark.Text = Localize("Label_summon_rank_mark");
            mark.Node.Scale = new(scale);
        }
        if (rarity >= CharaResultBehaviour.RareStars) Twinkle.Scatter(card, (10, 200, 70), (Width - 6, 110, 84), (70, 6, 50));
    }

    void AddLight(int rarity)
    {
        var light = card.Add("Light").At(Width / 2, Height / 2, 480, 480);
        light.AddSketch(new Glow(Look.OfRarity(rarity).Rim));
        light.DoFade(.5f, .9).With(Eases.InOutSine).Swing();
    }

    void ShowHero(CharacterTableRecord hero, int rarity, bool isNew)
    {
        var portrait = card.Add("Hero").FromTop(0, 0, Width, Height).Add<WonHero>();
        Node.Add<AssetSlot<Sprite>>().Load(AssetAddress.CharacterThumb(hero), sprite => portrait.Show(new(sprite, hero.Attribute, rarity), isNew));
        card.Add<PressArea>().OnClickExt(() => ItemInfoUI.ShowItemDetail(Dialogs, ObjType.Chara, hero.Id, itemNum: rarity), UiSound.Select);
    }

    void ShowShards(CharacterTableRecord hero, int rarity, int count)
    {
        var icon = card.Add("Piece").At(Width / 2, 112, 200, 200).Add<ShardIcon>();
        Node.Add<AssetSlot<Sprite>>().Load(AssetAddress.CharacterFrag(hero), sprite => icon.Show(sprite));
        card.Add("Stars").At(Width / 2, 204, Width, 46).AddSketch(new Stars(rarity));
        card.Add("PieceNum").At(Width / 2, 256, Width, 60).AddLabel(Styles.LightLarge, $"{Localize("Label_items_shards")} ×{count}");
        card.Add<PressArea>().OnClickExt(() => Dialogs.CreateDialog<DialogItemDetail>(dialog => dialog.Set(ObjType.Chara, hero.Id, count)), UiSound.Select);
    }
}
