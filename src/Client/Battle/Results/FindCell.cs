using Game.Item;

namespace Game.Battle.Results;

/// <summary>One of the items that a quest has brought. A gift for a new level shows that level.</summary>
public sealed class FindCell : ListCell
{
    const float Size = 144;

    MailItemUI icon = null!;
    StrengthMark level = null!;
    ObjData thing = null!;

    protected override void Build()
    {
        icon = Node.Add("Item").At(Node.Size.X / 2, Node.Size.Y / 2 + 4, Size, Size).Add<MailItemUI>();
        level = icon.Node.Add("Level").Add<StrengthMark>();
        IconPressArea.On(icon.Node).SetCallbacks(OnClickItem);
    }

    void OnClickItem()
    {
        if (icon.Node.Alpha == 0 || !Player.BaseComp.IsTutorialFinished) return;
        SoundEffects.Play(UiSound.Select);
        ItemInfoUI.ShowItemDetail(Node.FindAbove<MenuUIBase>()!.DlgMgr, thing.Type, thing.Id, withoutNum: true);
    }

    /// <param name="isSeen">Whether it is visible at once. Otherwise it appears with <see cref="Enter"/>.</param>
    public void Set(Find find, bool isSeen)
    {
        thing = find.Thing;
        if (find.Shards is { } shards) icon.SetCharaPiece(thing.Id, shards);
        else icon.Set(thing.Type, thing.Id, thing.Num);
        icon.ShowHideNewGo(thing.Type == ObjType.Chara && find.Shards is null);
        level.Text = find.GiftOfLevel > 0 ? CommonFunc.FormatLevel(find.GiftOfLevel) : "";
        level.Node.At(Size / 2, 8);
        icon.Node.Alpha = isSeen ? 1 : 0;
    }

    public void Enter()
    {
        icon.Node.Alpha = 1;
        icon.Node.DoPop(from: 0, .3);
    }
}
