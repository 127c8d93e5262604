using System.Numerics;
using SkiaSharp;
using Tavix.Engine;
using Tavix.Widgets;
using static Art.Ink;

namespace Game.Battle.Views;

/// <summary>Numbers that rise from fighters. Those of one enemy keep out of each other's way.</summary>
public sealed class PopupTexts : Component
{
    const int Places = 9;
    const float Side = 100, Step = 90, Jitter = 20, Rise = 100;
    /// <summary>From the middle of the screen, so that no number leaves it.</summary>
    const float Furthest = 440;

    readonly Dictionary<DisplayChara, List<int>> taken = [];

    public void Show(DisplayChara chara, string text, TextSetting setting)
    {
        var node = Node.Add("Popup");
        node.Size = new(460, setting.FontSize * 2.3f);
        var label = node.Add<Label>();
        (label.Text, label.Style) = (text, setting.Style);
        bool isHero = chara is DisplayHero;
        node.CanvasPosition = chara.Center;
        node.Position += isHero ? new(0, Shake()) : GetPopupPos(chara);
        node.Position = node.Position with { X = Math.Clamp(node.Position.X, -Furthest, Furthest) };
        node.Scale = new(isHero ? .6f : .4f);
        var motion = node.DoSequence();
        if (isHero) motion.Append(node.DoScale(1.2f, .1)).Append(node.DoScale(1, .1));
        else motion.Append(node.DoScale(1, .1).With(Eases.OutBack));
        motion.Append(node.DoMoveBy(new(0, Rise), .8)).Join(node.DoFade(0, 1.2).With(Eases.InExpo)).OnComplete(() =>
        {
            PopupFinished(chara);
            node.Destroy();
        });
    }

    static float Shake() => (Random.Shared.NextSingle() * 2 - 1) * Jitter;

    /// <summary>One of nine places around it: a free one as long as there is one, then any but the latest.</summary>
    Vector2 GetPopupPos(DisplayChara chara)
    {
        if (!taken.TryGetValue(chara, out var used)) taken.Add(chara, used = []);
        int[] free = [.. Enumerable.Range(0, Places).Where(place => used.Count < Places ? !used.Contains(place) : place != used[^1])];
        int slot = free[Random.Shared.Next(free.Length)];
        used.Add(slot);
        return new Vector2((slot % 3 - 1) * Side + Shake(), (1.5f - slot / 3) * Step + Shake());
    }

    void PopupFinished(DisplayChara chara)
    {
        if (!taken.TryGetValue(chara, out var used)) return;
        used.RemoveAt(0);
        if (used.Count == 0) taken.Remove(chara);
    }
}
