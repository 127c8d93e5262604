namespace Game.Gacha;

/// <summary>A card of a result: the hero's portrait or, for a hero that the player already has, the shards.</summary>
public sealed class GachaCharaThumb : Component
{
    public const float Width = 230, Height = 290;

    protected override void Build() => Node.Size = new(Width, Height);

    /// <summary>Shows a reward. It may be called only once.</summary>
    public void Set(GachaRewardCharaChangedData reward)
    {
        var tables = Player.Tables.Core;
        if (tables.CharacterTable.Find(reward.Chara.MasterId) is not { } hero)
        {
            Node.Add<WonHero>().Show(new(null, 1, 1), isNew: false);
            return;
        }
        int rarity = reward.GetRarity(tables);
        if (rarity >= CharaResultBehaviour.RareStars) AddLight(rarity);
        bool isNew = reward.Type == GachaRewardCharaChangedDataType.GetNewChara;
        if (reward.Type == GachaRewardCharaChangedDataType.ShardNumAdd) ShowShards(hero, reward.Chara.ShardNum);
        else ShowHero(hero, rarity, isNew);
        // The arrow marks every card that gives a star, also among the shards of a draw that the player has not kept yet.
        if (!isNew && reward.Chara.Rarity > reward.OldRarity) Node.Add("Better").At(Width - 30, 34, 64, 64).AddSketch(new Better());
        if (rarity >= CharaResultBehaviour.RareStars) Twinkle.Scatter(Node, (10, 200, 70), (Width - 6, 110, 84), (70, 6, 50));
    }

    void AddLight(int rarity)
    {
        var light = Node.Add("Light").At(Width / 2, Height / 2, 480, 480);
        light.AddSketch(new Glow(Look.OfRarity(rarity).Rim));
        light.DoFade(.5f, .9).With(Eases.InOutSine).Swing();
    }

    void ShowHero(CharacterTableRecord hero, int rarity, bool isNew)
    {
        var card = Node.Add("Hero").FromTop(0, 0, Width, Height).Add<WonHero>();
        Node.Add<AssetSlot<Sprite>>().Load(AssetAddress.CharacterThumb(hero), sprite => card.Show(new(sprite, hero.Attribute, rarity), isNew));
    }

    void ShowShards(CharacterTableRecord hero, int count)
    {
        var icon = Node.Add("Piece").At(Width / 2, 122, 200, 200).Add<ShardIcon>();
        Node.Add<AssetSlot<Sprite>>().Load(AssetAddress.CharacterFrag(hero), sprite => icon.Show(sprite));
        Node.Add("PieceNum").At(Width / 2, 252, Width, 64).AddLabel(Styles.LightTitle, $"×{count}");
    }
}
