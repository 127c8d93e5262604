/*
 * Measures the full garden in two window sizes, with a new game and meter for each. A measurement
 * repeats two steps: an unmeasured beginning that brings the camera and painter into a known
 * state, then a number of frames, before each of which a callback may send input. The local
 * functions below are those beginnings and callbacks.
 */
using System.Numerics;
using Game.Bots;
using Game.City;
using Tavix.Engine;
using Tavix.Event;
using BuildingType = Msg.BuildingType;

namespace Bench;

/// <summary>Measures the frames of the largest garden while the player scrolls and zooms, in a tall window and in a wide one.</summary>
static class Garden
{
    const int Frames = 120, Rounds = 3;

    static readonly Vector2 Middle = new(540, 1050);

    public static void Run()
    {
        foreach (var (width, height) in new[] { (720, 1280), (1920, 1080) })
        {
            using var game = PlayedGame.AtHome(Gardens.Full);
            using var meter = new Meter(game, width, height);
            var city = game.WaitFor<CityController>();
            var castle = game.Player.Find(BuildingType.Base);
            Meter.PrintHead($"{width} × {height}, {city.Objects.Count} objects");

            Measure("at rest", Home, _ => { });
            Measure("drag over new ground", Fresh, Drag);
            Measure("drag over seen ground", Home, Drag);
            Measure("drag, zoomed in", Close, Drag);
            // The swipe and a rest come before the measurement, so these 40 frames hold only what
            // is left of the motion.
            Measure("a fling's slow end", Fling, _ => { }, frames: 40);
            Measure("wheel, then rest", Fresh, Wheel);
            Measure("dragged building", () => game.OpenRing(castle), frame => Circle(frame, game.PointOf(CellArea.Of(castle)), radius: 200));
            Measure("a reply each frame", Home, _ => game.Host.Post(() => GameEvent.Trigger(GameEventData.PlayerStateChanged)), frames: 20);
            Measure("expansion", Expand, _ => { });

            // The first round is a warm-up.
            void Measure(string name, Action begin, Action<int> play, int frames = Frames)
            {
                var rounds = Enumerable.Range(0, Rounds).Select(_ =>
                {
                    begin();
                    return meter.Measure(frames, play);
                }).ToList();
                // With three rounds of 120 frames, the figures come from the last 240.
                Meter.Print(name, [.. rounds.Skip(1).SelectMany(costs => costs)]);
            }

            void Home() => Show(CityCamera.StartScale);

            void Show(float scale)
            {
                game.Run(() => city.Camera.Show(Vector2.Zero, scale));
                game.Step(Playing.Rest);
            }

            // The camera must be in place before the painter forgets, so that the rest in Forget
            // paints the starting view again and only new ground is left to the measured frames.
            void Fresh()
            {
                Home();
                Forget();
            }

            void Close()
            {
                Show(city.Camera.MaxScale);
                Forget();
            }

            // Restarts the view, since the previous round has already painted what this one brings into view.
            void Forget()
            {
                game.Host.Painter.ReleaseUnseen();
                game.Step(Playing.Rest);
            }

            // The path starts at 540, 550 and circles around 540, 950.
            void Drag(int frame) => Circle(frame, Middle + new Vector2(0, -500), radius: 400);

            void Fling()
            {
                Home();
                game.Swipe(Middle, Middle + new Vector2(200, 80));
                game.Step(Playing.Rest);
            }

            // Moves a finger once around a circle and back to its start. Dividing by Frames - 1
            // makes the last frame a full turn. The touch ends only at that frame, so a
            // measurement with fewer frames would leave the finger down.
            void Circle(int frame, Vector2 start, float radius)
            {
                var (sine, cosine) = MathF.SinCos(frame * MathF.Tau / (Frames - 1));
                var phase = frame == 0 ? TouchPhase.Began : frame == Frames - 1 ? TouchPhase.Ended : TouchPhase.Moved;
                game.Touch(phase, start + radius * new Vector2(sine, 1 - cosine));
            }

            void Wheel(int frame)
            {
                // Sends a wheel step every fourth frame: ten of -1 in frames 0 to 36, ten of .7 in
                // frames 40 to 76, and nothing from frame 80 on.
                if (frame % 4 == 0 && frame < Frames * 2 / 3) game.Host.Touches.Enqueue(new Input.Wheel(Middle, frame < Frames / 3 ? -1 : .7f));
            }

            void Expand()
            {
                // The wall goes back one level first, so that there is an area to open. The
                // expansion starts last, right before the measured frames.
                game.Run(() => WallManager.Instance.SetWallAndFog(game.Player.BaseComp.WallLevel - 1));
                Fresh();
                game.Run(() => WallManager.Instance.FogExpand());
            }
        }
    }
}
