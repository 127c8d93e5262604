namespace Game.Equip;

public sealed class DialogEquipDetail : DialogBehaviour
{
    protected override void Build()
    {
        base.Build();
        AddPanel(600).HasClose = true;
    }

    /// <summary>A piece of the player, which he can lock here.</summary>
    public void Set(int id, Action? closeCallback = null) { }

    /// <summary>Any kind of piece at a level.</summary>
    public void Set(int equipId, int lv, Action? closeCallback = null) { }
}
