/*
 * Bundles a number's font size and colours with the text style built from them, as one shared
 * instance per kind of hit, miss or heal.
 */
using System.Numerics;
using SkiaSharp;
using Tavix.Engine;
using Tavix.Widgets;
using static Art.Ink;

namespace Game.Battle.Views;

/// <summary>How a floating number looks.</summary>
public sealed record TextSetting(float FontSize, SKColor Top, SKColor Low, SKColor Edge)
{
    public static readonly TextSetting Miss = new(50, Hex("ffffff"), Hex("c4c0d8"), Hex("4a4468"));
    public static readonly TextSetting Heal = new(70, Hex("f0ffc0"), Hex("5fd84a"), Hex("1a5a2a"));
    public static readonly TextSetting Weak = new(60, Hex("e8f0ff"), Hex("8fa8d8"), Hex("2a3a6a"));
    public static readonly TextSetting Normal = new(70, Hex("ffffff"), Hex("ffe9b8"), Hex("5a2a3a"));
    public static readonly TextSetting Strong = new(70, Hex("fff0a0"), Hex("ff9a2a"), Hex("8a2a1a"));
    public static readonly TextSetting Critical = new(90, Hex("fff6a0"), Hex("ff4a3a"), Hex("7a0a2a"));

    /// <summary>
    /// Built once, when the constructor runs. A with expression copies the finished style, so a
    /// changed size or colour only shows in a setting made with new.
    /// </summary>
    public TextStyle Style { get; } = new(FontSize, Top, Edge) { EdgeWidth = .26f, LineHeight = 1.05f, Gradient = Gradient.Down(Top, Low) };
}
