using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>Makes whatever lies on its node a button that gives way under the finger: a card, a row, an icon.</summary>
public class PressArea : Button
{
    protected override void OnChanged()
    {
        if (IsPressed) Node.DoScale(.96f, .06).InRealTime();
        else Node.DoScale(1, .12).With(Eases.OutBack).InRealTime();
    }
}
