namespace Game.City;

/// <summary>The picture of an object in the garden. The node's position is the middle of the cells on which the object stands.</summary>
public sealed class CityPicture : Component
{
    /// <summary>Pixels with a lower opacity than this are shadow or glow, and not part of the object.</summary>
    const float Solid = .7f;
    /// <summary>The distance between the pixels that are checked to find the object's top.</summary>
    const int SearchStep = 6;
    /// <summary>How high an object floats while it is being moved, so that the mat below it is visible.</summary>
    const float CarryHeight = 30;

    const float JumpHeight = 38;
    const double JumpTime = .17, FallTime = .11, SqueezeTime = .6;
    /// <summary>How often a building swings after landing, until it rests.</summary>
    const float Swings = 2;
    /// <summary>How much wider and lower the building is when it hits the ground.</summary>
    static readonly Vector2 Flattening = new(.1f, -.2f);

    static readonly SKColor BlockedTint = new(255, 140, 140);

    Picture picture = null!;
    AssetSlot<Sprite>? shown, coming;
    float? top;
    bool isCarried;

    /// <summary>The address of the picture that is shown or being loaded.</summary>
    public string Address { get; private set; } = "";

    /// <summary>The height of the object's top above its position.</summary>
    public float Top => top ??= picture.Sprite is { } sprite ? FindTop(sprite) : 0;

    protected override void Build() => picture = Node.Add<Picture>();

    /// <summary>Loads a picture. The previous one stays visible until then.</summary>
    public void Show(string address)
    {
        if (address == Address) return;
        Address = address;
        coming ??= Node.Add<AssetSlot<Sprite>>();
        coming.Load([address], sprite =>
        {
            if (sprite is null) return;
            shown?.Clear();
            (shown, coming) = (coming, shown);
            top = null;
            picture.Sprite = sprite;
            picture.SetNativeSize();
        });
    }

    /// <summary>Returns whether the object itself covers a point of the canvas.</summary>
    public bool Covers(Vector2 point)
    {
        if (picture.Sprite is not { } sprite || !Node.Contains(point)) return false;
        using var pixels = sprite.Image.PeekPixels();
        var at = (sprite.Pivot + Node.FromCanvas(point) * new Vector2(1, -1)) * pixels.Width / sprite.Size.X;
        return pixels.GetPixelAlpha(Math.Clamp((int)at.X, 0, pixels.Width - 1), Math.Clamp((int)at.Y, 0, pixels.Height - 1)) >= Solid;
    }

    public void Appear(float seconds, float delay = 0)
    {
        if (seconds <= 0) return;
        picture.Tint = SKColors.White.WithAlpha(0);
        picture.DoTint(SKColors.White, seconds).After(delay);
    }

    /// <summary>Fades the picture by its tint. Fading the node would need a layer for each of a hundred pictures.</summary>
    public void Fade(float alpha, float seconds, Action? onComplete = null)
    {
        if (seconds <= 0) onComplete?.Invoke();
        else picture.DoTint(SKColors.White.WithAlpha((byte)(alpha * byte.MaxValue)), seconds).OnComplete(() => onComplete?.Invoke());
    }

    public void ShowBlocked(bool isBlocked) => picture.Tint = isBlocked ? BlockedTint : SKColors.White;

    public void ShowCarried(bool isNowCarried)
    {
        if (isNowCarried == isCarried) return;
        isCarried = isNowCarried;
        Node.DoMove(new(0, isCarried ? CarryHeight : 0), .12);
    }

    /// <summary>Flashes and hops, to show that the object is selected.</summary>
    public void Bounce()
    {
        Node.DoPop(.88f, .25);
        Host.Tweens.Start(picture, .45f, 0, .35, flash => picture.Flash = flash).As("flash");
    }

    /// <summary>Plays a jump with a heavy landing: the object is squashed by the ground, and swings until it rests.</summary>
    public void Land(Action onGround)
    {
        Node.DoSequence()
            .Append(Node.DoMove(new(0, JumpHeight), JumpTime))
            .Append(Node.DoMove(Vector2.Zero, FallTime).With(Eases.InQuad))
            .Call(onGround)
            .Append(Host.Tweens.Start(Node, SqueezeTime, Squeeze).With(Eases.Linear).As("scale"));

        void Squeeze(float time)
        {
            float swing = MathF.Cos(time * Swings * MathF.Tau) * (1 - time) * (1 - time);
            Node.Scale = new Vector2(1) + swing * Flattening;
        }
    }

    static float FindTop(Sprite sprite)
    {
        using var pixels = sprite.Image.PeekPixels();
        for (int y = 0; y < pixels.Height; y += SearchStep)
            for (int x = 0; x < pixels.Width; x += SearchStep)
                if (pixels.GetPixelAlpha(x, y) >= Solid) return sprite.Pivot.Y - y * sprite.Size.Y / pixels.Height;
        return 0;
    }
}
