/*
 * Checks the finished pictures and the drawn heroes for faults that are easy to overlook by eye.
 * Icons, badges and stickers are read from the packed assets through Project, while hands are
 * checked on the figures themselves, pose by pose. The last test compares the heroes of the
 * drawing code with the packed character table.
 */
using System.Text.RegularExpressions;
using Art;
using SkiaSharp;
using Tavix.Engine;

namespace Pack.Tests;

public class PictureTests
{
    /// <summary>A glow may fade out at the edge.</summary>
    const byte Faintest = 60;

    [Fact]
    public void Nothing_that_stands_free_is_empty_or_cut_off_at_its_edge()
    {
        var standFree = new Regex("^(Icons|UI|Stamp|Map/Sprite/(Building|Obstacle))/|^badge_|/Fragment$");
        var faulty = Project.Addresses(typeof(Sprite)).Where(address => standFree.IsMatch(address)).Where(address =>
        {
            var image = Project.Read<Sprite>(address).Image;
            using (image)
            {
                var whole = new SKRectI(0, 0, image.Width, image.Height);
                var seen = Extent.Of(ink => ink.Canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default), 1, whole, Faintest);
                // The visible part must keep a margin of one pixel on each side: in a picture 100
                // wide it has to lie between 1 and 99.
                return seen.IsEmpty || !SKRectI.Inflate(whole, -1, -1).Contains(seen);
            }
        });
        Assert.Empty(faulty);
    }

    [Fact]
    public void A_sticker_moves() =>
        Assert.All(Project.Addresses(typeof(GifImageData)), address => Assert.True(Project.Read<GifImageData>(address).Frames.Length > 1));

    [Fact]
    public void No_hero_has_a_hand_in_front_of_eyes_or_mouth()
    {
        const int Moments = 24;
        // This area is measured from the head, so it turns and moves with it.
        var features = new SKRect(-52, -80, 62, 0);
        // Each clip is looked at in 24 evenly spaced moments, from its start to 23/24 of its
        // length. The origin of the hand is mapped into the figure and from there back into the
        // space of the head. Only that point is tested, not the outline of the hand.
        var faults =
            from hero in Roster.Heroes
            let figure = Hero.Build(hero)
            from clip in new HeroClips(hero).All
            from moment in Enumerable.Range(0, Moments)
            let pose = clip.Value.At(clip.Value.Seconds * moment / Moments)
            from hand in new[] { "handNear", "handFar" }
            where features.Contains(figure.PlaceOf("head", pose).Invert().MapPoint(figure.PlaceOf(hand, pose).MapPoint(0, 0)))
            select $"{hero.Name} in {clip.Key}";
        // A hand may be in the way at several moments of a clip, which is named once.
        Assert.Empty(faults.Distinct());
    }

    [Fact]
    public void Heroes_are_drawn_in_the_colours_that_the_tables_give_them()
    {
        var tables = new Game.Master.MasterSet(Game.PackedContent.Download.ReadFile);
        var listed = tables.Core.CharacterTable.Records.Values.Select(hero => (hero.Id, (int)hero.Attribute));
        // The roster counts colours from one less than the table does, so colour 0 matches
        // attribute 1.
        Assert.Equal(listed.Order(), Roster.Heroes.Select(hero => (hero.Id, hero.Colour + 1)).Order());
    }
}
