namespace Game.Item;

/// <summary>Uses one piece of food for stamina.</summary>
public sealed partial class DialogUseRecoverItem : DialogUseItem
{
    UseGeneralItemCmd Use => new() { ItemId = ItemId, ItemNum = 1 };

    public override void Set(ObjType objType, int itemId, int num)
    {
        base.Set(objType, itemId, num);
        this.EverySecond(Refresh);
        Use.Passes(Manager); // shows at once why the item cannot be used, if that is so
    }

    void Refresh()
    {
        bool isUsable = Use.Check(Player).IsSuccess;
        ShowUsable(isUsable);
        var quest = Player.QuestComp;
        int gain = isUsable ? quest.GetStaminaFrom(Player.Tables.Core.General[ItemId]) ?? 0 : 0;
        ShowStamina(quest.QuestStamina, quest.MaxQuestStamina, gain, isUsable);
    }

    protected override bool OnUseBtnClicked()
    {
        if (!Use.Passes(Manager)) return false;
        Use.Request(Manager, _ =>
        {
            ItemTexts.ShowUsed();
            OnUsed();
        });
        return true;
    }
}
