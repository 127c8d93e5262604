namespace Game.City;

/// <summary>A dialog of the garden. The back key closes it, unless an arrow demands a press.</summary>
public abstract class CityDialog : DialogBehaviour
{
    protected static PlayerState Player => PlayerManager.Instance.State;

    public override bool Close()
    {
        if (ButtonExtension.Target is not null) return false;
        CloseDialog();
        return true;
    }

    /// <summary>Puts its contents on paper with a cross.</summary>
    protected DialogPanel AddClosablePanel()
    {
        var panel = AddPanel();
        panel.HasClose = true;
        return panel;
    }
}
