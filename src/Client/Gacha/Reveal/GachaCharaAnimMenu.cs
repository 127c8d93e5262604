namespace Game.Gacha;

/// <summary>An empty stage that registers a tap anywhere, for a future show of heroes. Nothing opens it yet.</summary>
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
