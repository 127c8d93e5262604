/*
 * Plays a short red flash with claw marks at a given point, one at a time. The claws are a child
 * of the flash, so switching the flash on and off shows and hides both. The isAttackFlash field is
 * set as soon as Show accepts a call, which makes the initial delay count as running too.
 */
using static Art.Ink;

namespace Game.Battle.Views;

/// <summary>Flashes the screen red for an instant after an enemy's attack, and draws claw marks over the hero who was hit.</summary>
public sealed class AttackFlash : Component
{
    const double Delay = .15, FlashTime = .1;
    const float ClawSize = 380;

    Node flash = null!, claws = null!;
    bool isAttackFlash;

    protected override void Build()
    {
        flash = Node.Add("Flash").FromTop(0, 0, Node.Size.X, Node.Size.Y);
        flash.AddBackdrop(Look.Alert.WithAlpha(52));
        claws = flash.Add("Claws").At(0, 0, ClawSize, ClawSize);
        var marks = claws.AddSketch(new Claws());
        marks.Overflows = true;
        flash.Active = false;
    }

    /// <summary>Shows the flash. If one is already running, the callback runs at once.</summary>
    public void Show(Vector2 at, Action? end)
    {
        if (isAttackFlash)
        {
            end?.Invoke();
            return;
        }
        isAttackFlash = true;
        claws.CanvasPosition = at;
        // Mirrors the claws at random, so that repeated attacks do not look the same.
        claws.Scale = new(Host.Random.Next(2) == 0 ? 1 : -1, 1);
        Node.DoSequence().Interval(Delay).Call(() => flash.Active = true).Interval(FlashTime).Call(() =>
        {
            // Cleared before the callback, so that the callback itself may start the next flash.
            // This is .25 seconds after Show.
            flash.Active = isAttackFlash = false;
            end?.Invoke();
        });
    }

    sealed record Claws : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            canvas.Translate(width / 2, height / 2);
            canvas.RotateDegrees(35);
            var cut = Path("M0,-190 Q46,0 0,190 Q10,0 0,-190Z");
            // Three cuts at -72, -14 and 44 along the tilted axis, the outer two at .8 of the
            // size.
            for (int i = -1; i <= 1; i++)
                ink.At(i * 58 - 14, 0, () =>
                {
                    ink.Stroke(cut, Look.Alert, 12);
                    ink.Fill(cut, SKColors.White);
                }, i == 0 ? 1 : .8f);
        }
    }
}
