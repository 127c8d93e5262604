namespace Game.Home;

/// <summary>All panels over the garden. The tutorial shows them one by one, and they are hidden while the garden needs the whole screen.</summary>
public sealed class HomeUI : SingletonBehaviour<HomeUI>
{
    public const float FadeTime = .22f;
    const float UsualDistance = 800;

    ResourcePanel resourcePanel = null!;
    HeaderPanel headerPanel = null!;
    FooterPanel footerPanel = null!;
    Vector2 resourcePlace;

    protected override void Build()
    {
        headerPanel = Template.Of<HeaderPanel>().Make(Node).Get<HeaderPanel>()!;
        // Above the header, whose corners would otherwise hide the gains of gems and mana.
        resourcePanel = Node.Add("ResourcePanel").FromTop(0, 0, Canvas.Width, ResourcePanel.Height).Add<ResourcePanel>();
        resourcePlace = resourcePanel.Node.Position;
        footerPanel = Template.Of<FooterPanel>().Make(Node).Get<FooterPanel>()!;
    }

    /// <summary>How far a panel moves up or down to be outside any window.</summary>
    public float FadeDistance => UsualDistance + Host.Painter.Margins.Height;

    public void ShowHeader(bool isShown) => Show(headerPanel.Root, isShown);
    public void ShowFooter(bool isShown) => Show(footerPanel.Root, isShown);
    public void ShowResource(bool isShown) => Show(resourcePanel.Node, isShown);

    /// <summary>Updates the icons of the running boosts.</summary>
    public void Refresh() => headerPanel.UpdateBoostItemEffects();

    static void Show(Node panel, bool isShown)
    {
        if (isShown && !panel.Active)
        {
            panel.Alpha = 0;
            panel.DoFade(1, 2 * FadeTime);
        }
        panel.Active = isShown;
    }

    public void FadeOut()
    {
        footerPanel.FadeOut();
        headerPanel.FadeOut();
        resourcePanel.Node.DoMove(resourcePlace + new Vector2(0, FadeDistance), FadeTime);
    }

    public void FadeIn()
    {
        footerPanel.FadeIn();
        headerPanel.FadeIn();
        resourcePanel.Node.DoMove(resourcePlace, FadeTime);
    }
}
