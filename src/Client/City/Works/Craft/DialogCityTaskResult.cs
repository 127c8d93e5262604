using Game.Gacha;

namespace Game.City;

/// <summary>Takes the finished pieces from a building, and shows what has come. If the server refuses, it says why and goes.</summary>
public abstract class DialogCityTaskResult : CityDialog
{
    const float ContentHeight = 380;

    GelButton okButton = null!;

    protected abstract string TitleId { get; }

    /// <summary>The place for what has come, with a light in its middle.</summary>
    protected Node Content { get; private set; } = null!;

    protected override void Build()
    {
        base.Build();
        var panel = AddClosablePanel();
        panel.Title = Localize(TitleId);
        okButton = panel.AddAnswer("ButtonOk", Role.Primary, Localize("Common_btn_ok"));
        Content = AddColumn(inset: 50).AddRow("Content", ContentHeight);
        Content.Add("Light").At(Content.Size.X / 2, ContentHeight / 2, 440, 440).Add<Sketch>().Drawing = new Glow(Look.Gold.WithAlpha(210));
    }

    protected override void Init() => okButton.OnClickExt(_ => CloseDialog(), "ui_select_a");

    protected void Take(int buildingId, Action<CommonResultSet> show) =>
        new TakeBuildingTaskResultCmd { BuildingId = buildingId }.Request(Manager, _ => SoundEffects.Play("item_pickup_common")).Finally(this, request =>
        {
            if (request.IsError)
            {
                CloseDialog();
                return;
            }
            Confetti.Throw(Content.Add("Confetti"), count: 30, reach: 560);
            show(request.ResponseData!.ResultSet);
        });
}
