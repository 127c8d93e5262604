/*
 * Shows an owned amount against a required one, as text and as a bar. Set chooses the resource and
 * puts the bar in place at once; later calls of SetProgress read the player's amount again and
 * move the bar there.
 */
namespace Game.Item;

/// <summary>How much of a required resource the player has.</summary>
public sealed class AddResourceTarget : Component
{
    public const float Height = 128;

    const float Left = 152, FillTime = .3f;

    Sketch icon = null!;
    Label progressText = null!;
    Gauge progressFill = null!;
    ResourceType type;
    int requiredNum;

    int Shown => Math.Min(Player.BaseComp.GetResource(type), requiredNum);
    /// <summary>
    /// A requirement of 0 counts as met, which also avoids a division by zero. With 50 of 200 the
    /// share is .25, and with 300 of 200 it stays at 1.
    /// </summary>
    float Share => requiredNum <= 0 ? 1 : (float)Shown / requiredNum;

    protected override void Build()
    {
        float room = Node.Size.X - Left - Look.Space;
        icon = Node.Add("Icon").At(74, Height / 2, 130, 130).AddSketch();
        progressText = Node.Add("Progress").FromTop(Left, 4, room, 64).AddLabel(Styles.Title.Left());
        progressFill = Node.Add("Fill").FromTop(Left + 2, 76, room, 30).Add<Gauge>();
    }

    public void Set(ResourceType type, int requiredNum)
    {
        if (ResourceSymbols.Of(type) is not { } symbol) return;
        this.type = type;
        this.requiredNum = requiredNum;
        icon.Drawing = symbol;
        // Set directly, so that the tween in SetProgress has no distance to cover when the
        // resource changes.
        progressFill.Value = Share;
        SetProgress();
    }

    /// <summary>Shows the current amount. The bar turns green when it is enough.</summary>
    public void SetProgress()
    {
        if (type == ResourceType.Unknown) return;
        progressText.Text = $"{Shown} / {requiredNum}";
        progressFill.Color = Share >= 1 ? Look.Life : Look.Progress;
        Host.Tweens.Kill(this);
        Host.Tweens.Start(this, progressFill.Value, Share, FillTime, value => progressFill.Value = value).InRealTime();
    }
}
