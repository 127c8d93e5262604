/*
 * Shows a decoration or a piece of road, and sends the requests to place it or put it away. The
 * address of a road's picture depends on its neighbours, so RefreshRoad must be called when they
 * change, even if its own record has not. Remove only sends a request; the object goes when
 * OnRemove is called.
 */
using static Game.City.CellAround;

namespace Game.City;

/// <summary>A decoration, or a piece of road that connects to its neighbours.</summary>
public sealed class CityDecoration : CityBase
{
    public bool IsRoad => CityUtil.IsRoad(Player, Data);

    DecorationTypeRecord? Kind => Player.Tables.Core.DecorationType.GetDecorationInfo(Type);

    protected override bool IsFlat => IsRoad;
    protected override string DisplayName => Localize(Kind?.Name ?? "");
    protected override RingForm Ring => new() { HasInfo = true, HasRemove = true };

    protected override string ImageAddress => Kind switch
    {
        null => "",
        { Road: > 0 } road => AssetAddress.Road(road, GetRoadTile(GetAround())),
        var kind => AssetAddress.Decoration(kind),
    };

    CellAround GetAround()
    {
        // Looks around the recorded cell, not the one shown during a drag, so a road keeps its
        // tile until its record changes.
        var cellAround = CityUtil.GetAroundRoad(Player, Type, Data.X, Data.Y);
        if (CityController.IsTraced) Host.Log.Trace($"------- cellAround = {cellAround}--------");
        return cellAround;
    }

    /// <summary>Updates the picture, because a neighbour has been added or removed.</summary>
    public void RefreshRoad() => Image.Show(ImageAddress);

    public override void OnRemove()
    {
        Announce("Label_garden_put_away", DisplayName);
        base.OnRemove();
    }

    protected override void OnOkButton()
    {
        int storedId = CityUtil.GetUnusedDecorationId(Player, Type);
        // A stored piece is used first: with stored id 57 the command carries 57 and type 0.
        // Without one, it carries the type of a new piece.
        var cmd = new AddDecorationCmd { UnusedDecorationId = storedId, AddingNewDecorationMasterId = storedId > 0 ? 0 : Type, X = Cells.X, Y = Cells.Y };
        if (!cmd.Passes(Dialogs)) return;
        cmd.Request(Dialogs, _ =>
        {
            if (!IsDestroyed) City.SetNewObj();
        });
    }

    protected override void OnAction(RingAction action)
    {
        // The ring offers only Info and Remove, so everything else means Remove. A further button
        // needs its own case here.
        if (action == RingAction.Info) OnInfoAction();
        else Remove();
    }

    public void OnInfoAction()
    {
        City.Deselect();
        Dialogs.CreateDialog<DialogCityInfo>(dialog => dialog.Set(Kind!));
    }

    void Remove()
    {
        City.Deselect();
        var cmd = new RemoveBuildingCmd { BuildingId = BuildingId };
        if (cmd.Passes(Dialogs)) cmd.Request(Dialogs);
    }

    /// <summary>
    /// Other flags are masked off first. Tile 2 serves Upper, Lower or both; tile 1 serves Left,
    /// Right, both, or no neighbour.
    /// </summary>
    static int GetRoadTile(CellAround around) => (around & (Left | Upper | Right | Lower)) switch
    {
        Left | Upper | Right | Lower => 11,
        Left | Right | Lower => 10,
        Upper | Right | Lower => 9,
        Left | Upper | Right => 8,
        Left | Upper | Lower => 7,
        Upper | Right => 6,
        Left | Lower => 5,
        Right | Lower => 4,
        Left | Upper => 3,
        Upper | Lower or Upper or Lower => 2,
        _ => 1,
    };
}
