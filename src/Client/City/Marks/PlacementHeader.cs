using Game.Home;

namespace Game.City;

/// <summary>The buttons Cancel and OK above a new object.</summary>
public sealed class PlacementHeader : Component
{
    const float Width = 292, Height = 144, ButtonSize = 112, Rise = 24;

    IconButton okButton = null!, cancelButton = null!;
    CityPicture? image;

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

    /// <summary>Keeps the buttons inside the view, wherever the object is. The object's picture may still be loading.</summary>
    protected override void OnFrame()
    {
        if (image is null) return;
        var (camera, thing) = (CityController.Instance.Camera, Node.Parent!);
        var room = new Vector2(Width / 2, Height) * Node.Scale * camera.CitySize;
        var above = thing.ToCanvas(image.Node.Position + new Vector2(0, image.Top + Rise));
        Node.Position = thing.FromCanvas(MoveAside(camera.Fit(above, room.X, below: 0, above: room.Y), room));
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
