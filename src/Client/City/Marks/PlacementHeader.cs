using Game.Home;

namespace Game.City;

/// <summary>The buttons Cancel and OK above a new object.</summary>
public sealed class PlacementHeader : Component
{
    const float Width = 292, Height = 144, ButtonSize = 112, Rise = 24, MaxDistance = 320, Lead = 130;

    IconButton okButton = null!, cancelButton = null!;
    CityPicture? image;
    /// <summary>The point of the canvas at which it stays, and where the object was at that time.</summary>
    (Vector2 Place, Vector2 Thing)? kept;

    /// <summary>Whether OK can be pressed. It is grey while the ground is occupied.</summary>
    public bool CanConfirm { get => okButton.Interactable; set => okButton.Interactable = value; }

    /// <summary>The heights of its edges on the canvas.</summary>
    public (float Lower, float Upper) Edges => (Node.CanvasPosition.Y, Node.ToCanvas(new(0, Height)).Y);

    protected override void Build()
    {
        Node.Sorting = CityLayers.Menus;
        Node.Add<FingerSize>();
        var glass = Node.Add("Glass").At(0, -Height / 2, Width, Height);
        glass.AddSketch(new Glass(44));
        cancelButton = IconButton.Make(glass, "ButtonCancel", Role.Secondary, Signs.Cross);
        cancelButton.Node.At(80, Height / 2, ButtonSize, ButtonSize);
        okButton = IconButton.Make(glass, TargetNames.ButtonOk, Role.Primary, Signs.Tick);
        okButton.Node.At(Width - 80, Height / 2, ButtonSize, ButtonSize);
        glass.DoPop(.5f, .22);
    }

    public void Set(CityPicture below, Action onOk, Action onCancel)
    {
        image = below;
        okButton.OnClickExt(_ => onOk());
        cancelButton.OnClickExt(_ => onCancel());
    }

    /// <summary>
    /// Leaves the buttons where those of the last piece of a road were, so that a click there places the next piece too. When they would cover the object
    /// or are too far away, they move to a point some way above it, where they can stay for several pieces. They return to the object when that or the
    /// view is moved.
    /// </summary>
    public void StayAt(Vector2 place)
    {
        kept = (place, Node.Parent!.CanvasPosition);
        cancelButton.IgnoreHastyClicks(CityGestures.SameSpotTime); // it may move to where OK was
    }

    /// <summary>Keeps the buttons inside the view, wherever the object is. The object's picture may still be loading.</summary>
    protected override void OnFrame()
    {
        if (image is null) return;
        var (camera, thing) = (CityController.Instance.Camera, Node.Parent!);
        var room = new Vector2(Width / 2, Height) * Node.Scale * camera.CitySize;
        var above = thing.ToCanvas(image.Node.Position + new Vector2(0, image.Top + Rise));
        var place = Fit(above);
        if (kept is var (latest, home))
        {
            if (thing.CanvasPosition != home) kept = null;
            else if (latest.Y < place.Y || Vector2.Distance(latest, place) > MaxDistance) kept = (place = Fit(above + new Vector2(0, Lead)), home);
            else place = latest;
        }
        Node.Position = thing.FromCanvas(place);

        Vector2 Fit(Vector2 point) => MoveAside(camera.Fit(point, room.X, below: 0, above: room.Y), room);
    }

    /// <summary>Moves it to the nearer side of the home screen's buttons in the upper right corner, if it would lie under them.</summary>
    Vector2 MoveAside(Vector2 place, Vector2 room)
    {
        var buttons = HeaderPanel.RightCorner;
        float left = buttons.X - room.X, right = Canvas.Width + room.X;
        if (place.Y + room.Y <= buttons.Y || place.X <= left || place.X >= right) return place;
        bool fitsRight = right + room.X <= Canvas.Width + Host.Painter.Margins.Width;
        return place with { X = fitsRight && right - place.X < place.X - left ? right : left };
    }
}
