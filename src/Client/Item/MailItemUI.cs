namespace Game.Item;

/// <summary>One reward of a letter or a receipt: a thing, a hero with his stars, or the shards that he brings when he is met again.</summary>
public sealed class MailItemUI : Component
{
    const float TakenAlpha = .45f, TickShare = .46f;

    AssetSlot<Sprite> face = null!;
    ItemInfoUI itemInfo = null!;
    HeroIcon hero = null!;
    Node tick = null!;
    ObjType objType;
    int itemId, num;
    bool isHero;

    protected override void Build()
    {
        face = Node.Add<AssetSlot<Sprite>>();
        itemInfo = Node.Add("Item").Add<ItemInfoUI>();
        itemInfo.HasStars = false;
        hero = Node.Add("Hero").Add<HeroIcon>();
        tick = Node.Add("Taken");
        tick.AddSketch(new Done());
    }

    protected override void Arrange()
    {
        float side = Node.Size.X;
        itemInfo.Node.FromTop(0, 0, side, side);
        hero.Node.FromTop(0, 0, side, side);
        tick.At(side / 2, side * .4f, side * TickShare, side * TickShare);
    }

    /// <param name="num">For a hero, his stars.</param>
    /// <param name="showMask">Marks it as taken.</param>
    public void Set(ObjType objType, int itemId, int num, bool showMask = false)
    {
        (this.objType, this.itemId, this.num, isHero) = (objType, itemId, num, objType == ObjType.Chara);
        ShowHideNewGo(false);
        ShowHideMask(showMask);
    }

    public void SetCharaPiece(int charaId, int num, bool showMask = false)
    {
        (objType, itemId, this.num, isHero) = (ObjType.Chara, charaId, num, false);
        ShowHideNewGo(false);
        ShowHideMask(showMask);
    }

    /// <summary>Makes it a button. The latest callback is the only one.</summary>
    public void SetCallback(Action<ObjType, int> onIconClicked) =>
        IconPressArea.On(Node).SetCallbacks(() => onIconClicked(objType, itemId), clipName: UiSound.Select);

    public void ShowHideMask(bool isShown)
    {
        tick.Active = isShown;
        itemInfo.Node.Alpha = hero.Node.Alpha = isShown ? TakenAlpha : 1;
    }

    public void ShowHideNewGo(bool isNew)
    {
        face.Clear();
        itemInfo.Node.Active = !isHero;
        hero.Node.Active = isHero;
        if (!isHero) itemInfo.Set(objType, itemId, num, isNew);
        else if (Player.Tables.Core.CharacterTable.Find(itemId) is { } kind)
            face.Load(AssetAddress.CharacterIcon(kind), sprite => hero.Show(sprite, kind.Attribute, num, isNew: isNew));
    }
}
