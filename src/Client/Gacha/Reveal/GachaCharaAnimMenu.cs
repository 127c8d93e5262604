namespace Game.Gacha;

/// <summary>An empty stage that notes a tap anywhere, for a show of heroes that is yet to come. Nothing opens it yet.</summary>
public sealed class GachaCharaAnimMenu : GachaMenuBase
{
    Button fullScreenBtn = null!;

    public bool IsTap { get; private set; }

    protected override void Build()
    {
        base.Build();
        EveningSky.AddTo(Node, GachaResultMenu.Ground);
        fullScreenBtn = Node.Add("ButtonScreen").CoverCanvas().Add<Button>();
        fullScreenBtn.FillsMargins = true;
    }

    protected override void OnUiAwake() => fullScreenBtn.OnClickExt(() => IsTap = true);

    internal override void Leave() => CloseUi();
}
