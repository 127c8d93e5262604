/*
 * Sends the request that collects a building's finished task, then lets the derived dialog draw
 * what came. Build prepares the panel and Content; a derived class calls Take with the building's
 * id and a callback that fills Content. On an error the dialog closes and the callback is not run.
 */
using Game.Gacha;

namespace Game.City;

/// <summary>Collects the finished pieces from a building, and shows them. If the server refuses, the dialog shows why and closes.</summary>
public abstract class DialogCityTaskResult : CityDialog
{
    const float ContentHeight = 380, LightSide = 500, RaysTime = 1.5f;

    GelButton okButton = null!;
    Node light = null!;

    protected abstract string TitleId { get; }

    /// <summary>The area for the finished pieces, with a light in its middle.</summary>
    protected Node Content { get; private set; } = null!;

    protected override void Build()
    {
        base.Build();
        var panel = AddClosablePanel();
        panel.Title = Localize(TitleId);
        okButton = panel.AddButton("ButtonOk", Role.Primary, Localize("Common_btn_ok"));
        Content = AddColumn(inset: 50).AddRow("Content", ContentHeight);
        light = Content.Add("Light").At(Content.Size.X / 2, ContentHeight / 2, LightSide, LightSide);
        light.AddSketch(new Glow(Look.Gold.WithAlpha(210)));
    }

    /// <summary>
    /// The pop takes a third of RaysTime, 1.5 / 3 = 0.5, while the turn runs for the whole 1.5, so
    /// the rays are still turning once they have reached full size.
    /// </summary>
    void ShowRays()
    {
        var rays = light.Add("Rays").FromTop(0, 0, LightSide, LightSide);
        rays.AddSketch(new Sunburst(Look.Gold, 12));
        rays.DoPop(0, RaysTime / 3).InRealTime();
        rays.DoTurn(-60, RaysTime).InRealTime();
    }

    protected override void Init() => okButton.OnClickExt(_ => CloseDialog(), UiSound.Select);

    protected void Take(int buildingId, Action<CommonResultSet> show) =>
        new TakeBuildingTaskResultCmd { BuildingId = buildingId }.Request(Manager, _ => SoundEffects.Play("item_pickup_find")).Finally(this, request =>
        {
            // This check must come before the callback below, which relies on ResponseData being
            // present.
            if (request.IsError)
            {
                CloseDialog();
                return;
            }
            ShowRays();
            Confetti.Throw(Content.Add("Confetti"), count: 30, reach: 560);
            show(request.ResponseData!.ResultSet);
        });
}
