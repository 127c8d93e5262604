using System.Numerics;

namespace Tavix.Engine;

/// <summary>Simulates a player's fingers, wheel and keys in a game without a window.</summary>
public static class HeadlessInput
{
    extension(HeadlessGame game)
    {
        public void Touch(TouchPhase phase, Vector2 at, long finger = 0) => game.Host.Touches.Enqueue(new Input.Touch(phase, finger, at));

        /// <summary>
        /// Moves a finger over the screen in even steps, one per frame, and stops before it lifts the finger, so that nothing continues to scroll.
        /// </summary>
        public void Drag(Vector2 from, Vector2 to, double seconds = .25)
        {
            game.Move(from, to, seconds);
            game.Step(.3);
            game.Touch(TouchPhase.Ended, to);
            game.Step();
        }

        /// <summary>Moves a finger over the screen and lifts it while it is moving.</summary>
        public void Swipe(Vector2 from, Vector2 to, double seconds = .1)
        {
            game.Move(from, to, seconds);
            game.Touch(TouchPhase.Ended, to);
            game.Step();
        }

        void Move(Vector2 from, Vector2 to, double seconds)
        {
            game.Touch(TouchPhase.Began, from);
            game.Step();
            int frames = Math.Max(1, (int)Math.Round(seconds * 60));
            for (int i = 1; i <= frames; i++)
            {
                game.Touch(TouchPhase.Moved, Vector2.Lerp(from, to, i / (float)frames));
                game.Step();
            }
        }

        /// <summary>Types a text, as keys or a completed composition would.</summary>
        public void Type(string text)
        {
            game.Host.Touches.Enqueue(new Input.Text(text));
            game.Step();
        }

        /// <summary>Writes a text that the input method is still composing.</summary>
        public void Compose(string text)
        {
            game.Host.Touches.Enqueue(new Input.Composition(text, text.Length, 0));
            game.Step();
        }

        public void Press(string key, bool shift = false, bool command = false)
        {
            game.Host.Touches.Enqueue(new Input.Key(key, false, shift, command));
            game.Step();
        }

        /// <summary>Turns the wheel over a point. Positive steps turn it away from the player.</summary>
        public void Wheel(Vector2 at, float steps)
        {
            game.Host.Touches.Enqueue(new Input.Wheel(at, steps));
            game.Step(.3);
        }
    }
}
