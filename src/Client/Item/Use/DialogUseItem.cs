namespace Game.Item;

/// <summary>The details of a general item, with a button that uses it. The dialog closes only if the use succeeds.</summary>
public abstract class DialogUseItem : DialogItemDetail
{
    protected GelButton UseBtn { get; private set; } = null!;
    protected Action? UsedItemCallback { get; private set; }

    protected GeneralRecord? Record => Player.Tables.Core.General.Find(ItemId);

    protected override void Build()
    {
        base.Build();
        UseBtn = Panel.AddButton("ButtonUse", Role.Primary, Localize("Label_use"));
    }

    protected override void Init()
    {
        base.Init();
        UseBtn.OnClickExt(() => SoundEffects.Play(OnUseBtnClicked() ? UiSound.Select : UiSound.Error));
    }

    public void SetUsedItemCallback(Action usedItemCallback) => UsedItemCallback = usedItemCallback;

    /// <summary>Returns whether the item is going to be used, which decides the sound of the click.</summary>
    protected abstract bool OnUseBtnClicked();

    protected void ShowUsable(bool isUsable) => UseBtn.Role = isUsable ? Role.Primary : Role.Disabled;

    protected void OnUsed()
    {
        UsedItemCallback?.Invoke();
        CloseDialog();
    }
}
