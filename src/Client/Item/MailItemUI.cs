namespace Game.Item;

/// <summary>A reward in a letter or a receipt: a thing, a hero with stars, or the shards for a hero that the player already has.</summary>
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

    /// <param name="num">For a hero, the number of stars.</param>
    public void Set(ObjType objType, int itemId, int num) => Set(objType, itemId, num, isHero: objType == ObjType.Chara);

    public void SetCharaPiece(int charaId, int num) => Set(ObjType.Chara, charaId, num, isHero: false);

    void Set(ObjType objType, int itemId, int num, bool isHero)
    {
        (this.objType, this.itemId, this.num, this.isHero) = (objType, itemId, num, isHero);
        ShowHideNewGo(false);
        ShowHideMask(false);
    }

    /// <summary>Makes it a button. A new callback replaces the previous one.</summary>
    public void SetCallback(Action<ObjType, int> onIconClicked) =>
        IconPressArea.On(Node).SetCallbacks(() => onIconClicked(objType, itemId), clipName: UiSound.Select);

    /// <summary>Shows or hides the mark of a reward that has been taken.</summary>
    public void ShowHideMask(bool isShown)
    {
        tick.Active = isShown;
        itemInfo.Node.Alpha = hero.Node.Alpha = isShown ? TakenAlpha : 1;
    }

    /// <summary>Shows it again, with or without the mark of something new.</summary>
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
