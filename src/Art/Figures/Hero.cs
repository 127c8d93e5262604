using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>What a hero is made of: colours as six hexadecimal digits, and parts by their names.</summary>
/// <param name="Id">The hero's number in the tables.</param>
/// <param name="Colour">That of the hero's pieces, from 0.</param>
/// <param name="Front">The bangs, see <see cref="Art.Hair"/>.</param>
/// <param name="Back">The hair behind the head.</param>
public sealed record HeroSpec(
    int Id, string Name, int Colour, string Hair, string Front, string Back, string Eyes, string Outfit, string Main, string Sub, string Trim,
    string Weapon, string Hat = "", string Skin = "ffe0cc", string Ears = "", string Cape = "", bool Lashes = true);

/// <summary>Puts a hero together from the parts that all heroes share. Heroes look to the right.</summary>
public static class Hero
{
    public static readonly string[] Faces = ["calm", "happy", "angry", "sad", "shock", "wink", "shout"];

    public static Figure Build(HeroSpec hero)
    {
        SKColor skin = Hex(hero.Skin), hair = Hex(hero.Hair), main = Hex(hero.Main), sub = Hex(hero.Sub), trim = Hex(hero.Trim);
        var wear = new Outfit(hero.Outfit, main, sub, trim, skin);
        var figure = new Figure()
            .Add("hips", null, 0, -80, 0, null)
            .Add("legFar", "hips", 14, 0, 10, wear.Leg)
            .Add("legNear", "hips", -13, 0, 12, wear.Leg)
            .Add("torso", "hips", 0, -6, 20, wear.Torso)
            .Add("skirt", "hips", 0, -6, 18, wear.Skirt)
            .Add("armFar", "torso", 23, -47, 8, wear.Sleeve)
            .Add("handFar", "armFar", 0, 25, 9, wear.Hand)
            .Add("armNear", "torso", -24, -47, 30, wear.Sleeve)
            .Add("handNear", "armNear", 0, 25, 51, wear.Hand)
            .Add("weapon", hero.Weapon == "bow" ? "handFar" : "handNear", 0, 21, hero.Weapon == "bow" ? 7 : 50,
                ink => Arms.Draw(ink, hero.Weapon, trim, main))
            .Add("head", "torso", 1, -60, 40, null, 0.8f)
            .Add("hairBack", "head", 0, 0, 5, ink => Hair.Back(ink, hero.Back is "tails" or "pony" ? "short" : hero.Back, hair));
        if (hero.Cape != "") figure.Add("cape", "torso", 0, -50, 4, ink => Outfit.Cape(ink, Hex(hero.Cape)));
        if (hero.Back is "tails")
            figure
                .Add("tailFar", "head", 84, -108, 3, ink => Hair.Tail(ink, hair, trim, true))
                .Add("tailNear", "head", -82, -108, 6, ink => Hair.Tail(ink, hair, trim, false));
        if (hero.Back is "pony") figure.Add("tailNear", "head", -56, -146, 3, ink => Hair.Tail(ink, hair, trim, false), 1.15f);
        foreach (string face in Faces) figure.Add("face-" + face, "head", 0, 0, 41, ink => Head.Draw(ink, hero, face), face: face);
        figure.Add("hairFront", "head", 0, 0, 42, ink => Hair.Front(ink, hero.Front, hair));
        if (hero.Hat != "") figure.Add("hat", "head", 0, 0, 43, ink => Hats.Draw(ink, hero.Hat, main, sub, trim, hair));
        return figure;
    }
}
