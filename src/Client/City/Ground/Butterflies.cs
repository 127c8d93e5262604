using Art;
using static Art.Ink;

namespace Game.City;

/// <summary>A few butterflies in the visible part of the garden, so that there is always some movement.</summary>
public sealed class Butterflies : Component
{
    const float Size = 30, Beat = .16f, UnitsPerSecond = 60;
    /// <summary>The greatest distance of a flight's end from the middle of the view, and of its curve from the straight line.</summary>
    const float Range = 400, Stray = 70;

    static readonly SKColor[] Colors = [Hex("fff3a0"), Hex("ffffff"), Hex("8fd8ff"), Hex("ffb0d8"), Hex("ffc860")];

    /// <summary>It has a fixed seed, so that pictures of the garden are the same in every run.</summary>
    readonly Random random = new(Colors.Length);

    protected override void Build()
    {
        Node.Sorting = CityLayers.Effects;
        foreach (var color in Colors)
        {
            var butterfly = Node.Add("Butterfly");
            butterfly.Position = GetGoal();
            var wings = butterfly.Add("Wings").At(0, 0, Size, Size);
            wings.AddSketch(new Wings(color));
            wings.DoScale(new Vector2(.35f, 1), Beat * (1 + random.NextSingle() / 2)).With(Eases.InOutSine).Swing();
            Fly(butterfly);
        }
    }

    void Fly(Node butterfly)
    {
        Vector2 from = butterfly.Position, to = GetGoal();
        Vector2[] way = [Vector2.Lerp(from, to, .33f) + GetOffset(Stray), Vector2.Lerp(from, to, .66f) + GetOffset(Stray), to];
        butterfly.DoTurn(to.X > from.X ? -25 : 25, .5);
        butterfly.DoPath(1 + Vector2.Distance(from, to) / UnitsPerSecond, way).With(Eases.InOutSine).OnComplete(() => Fly(butterfly));
    }

    Vector2 GetGoal()
    {
        var camera = CityController.Instance.Camera;
        return camera.Border.Clamp(camera.Middle + GetOffset(Range));
    }

    Vector2 GetOffset(float max) => new Vector2(2 * random.NextSingle() - 1, 2 * random.NextSingle() - 1) * max;

    sealed record Wings(SKColor Color) : Drawing
    {
        public override float Margin => 4;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            using var wings = Path("M15,15 C8,-2 -4,4 3,13 C5,16 8,16 9,17 C0,22 9,32 15,20 C21,32 30,22 21,17 C22,16 25,16 27,13 C34,4 22,-2 15,15Z");
            ink.Stroke(wings, Line, 4);
            ink.Fill(wings, Color);
            ink.Fill(Oval(15, 17, 1.8f, 6.5f), Line);
        }
    }
}
