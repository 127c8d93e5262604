namespace Game.City;

/// <summary>The picture of something in the garden. The place of its node is the middle of the cells on which it stands.</summary>
public sealed class CityPicture : Component
{
    /// <summary>What is fainter than this is shadow or glow, and not the thing itself.</summary>
    const float Solid = .7f;
    /// <summary>The distance between the pixels that are looked at in search of its top.</summary>
    const int SearchStep = 6;
    /// <summary>What is being carried floats so high, and lets the mat below it be seen.</summary>
    const float CarryHeight = 30;

    static readonly SKColor BlockedTint = new(255, 140, 140);

    Picture picture = null!;
    AssetSlot<Sprite> slot = null!;
    float? top;
    bool isCarried;

    /// <summary>What it shows, or will as soon as that is loaded.</summary>
    public string Address { get; private set; } = "";

    /// <summary>How high above its place the thing ends.</summary>
    public float Top => top ??= picture.Sprite is { } sprite ? FindTop(sprite) : 0;

    protected override void Build()
    {
        slot = Node.Add<AssetSlot<Sprite>>();
        picture = Node.Add<Picture>();
    }

    public void Show(string address)
    {
        if (address == Address) return;
        Address = address;
        slot.Load([address], sprite =>
        {
            top = null;
            picture.Sprite = sprite;
            picture.SetNativeSize();
        });
    }

    /// <summary>Whether the thing itself is seen at a point of the canvas.</summary>
    public bool Covers(Vector2 point)
    {
        if (picture.Sprite is not { } sprite || !Node.Contains(point)) return false;
        using var pixels = sprite.Image.PeekPixels();
        var at = (sprite.Pivot + Node.FromCanvas(point) * new Vector2(1, -1)) * pixels.Width / sprite.Size.X;
        return pixels.GetPixelAlpha(Math.Clamp((int)at.X, 0, pixels.Width - 1), Math.Clamp((int)at.Y, 0, pixels.Height - 1)) >= Solid;
    }

    public void Appear(float seconds)
    {
        if (seconds <= 0) return;
        picture.Tint = SKColors.White.WithAlpha(0);
        Fade(1, seconds);
    }

    /// <summary>It fades by its tint: fading the node would take a layer for each of a hundred pictures.</summary>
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

    /// <summary>Lights up and hops, as something does that is chosen.</summary>
    public void Bounce()
    {
        Node.DoPop(.88f, .25);
        Host.Tweens.Start(picture, .45f, 0, .35, flash => picture.Flash = flash).As("flash");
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
