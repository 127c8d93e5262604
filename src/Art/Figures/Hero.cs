using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>What one collectable character is made of; everything else follows from the parts library.</summary>
public sealed record HeroSpec(
    string Name, string Hair, string Front, string Back, string Eyes, string Outfit, string Main, string Sub, string Trim,
    string Weapon, string Hat = "", string Skin = "ffe0cc", string Ears = "", string Cape = "", bool Lashes = true);

public static class Hero
{
    public static readonly string[] Looks = ["calm", "happy", "angry", "sad", "shock", "wink", "shout"];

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
            .Add("hairBack", "head", 0, 0, 5, ink => Head.BackHair(ink, hero.Back is "tails" or "pony" ? "short" : hero.Back, hair));
        if (hero.Cape != "") figure.Add("cape", "torso", 0, -50, 4, ink => Outfit.Cape(ink, Hex(hero.Cape)));
        if (hero.Back is "tails")
            figure
                .Add("tailFar", "head", 84, -108, 3, ink => Head.Tail(ink, hair, trim, true))
                .Add("tailNear", "head", -82, -108, 6, ink => Head.Tail(ink, hair, trim, false));
        if (hero.Back is "pony") figure.Add("tailNear", "head", -56, -146, 3, ink => Head.Tail(ink, hair, trim, false), 1.15f);
        foreach (var look in Looks)
            figure.Add("face-" + look, "head", 0, 0, 41, ink => Head.Face(ink, skin, hair, Hex(hero.Eyes), hero.Front, look, hero.Ears, hero.Lashes),
                face: look);
        figure.Add("hairFront", "head", 0, 0, 42, ink => Head.FrontHair(ink, hero.Front, hair));
        if (hero.Hat != "") figure.Add("hat", "head", 0, 0, 43, ink => Hats.Draw(ink, hero.Hat, main, sub, trim, hair));
        return figure;
    }

    public static Pose Idle(HeroSpec hero) => hero.Weapon switch
    {
        "staff" or "spear" => new()
        {
            ["armNear"] = new(58), ["handNear"] = new(10), ["weapon"] = new(-74), ["armFar"] = new(-24), ["handFar"] = new(-16),
        },
        "bow" => new() { ["armNear"] = new(24), ["handNear"] = new(-30), ["armFar"] = new(-34), ["handFar"] = new(-20), ["weapon"] = new(66) },
        "book" or "lute" => new()
        {
            ["armNear"] = new(14), ["handNear"] = new(-70), ["weapon"] = new(hero.Weapon == "lute" ? 92 : 56), ["armFar"] = new(-20),
            ["handFar"] = new(-50),
        },
        _ => new() { ["armNear"] = new(40), ["handNear"] = new(-10), ["weapon"] = new(-62), ["armFar"] = new(-26), ["handFar"] = new(-30) },
    };

    public static Pose Attack(HeroSpec hero) => hero.Weapon switch
    {
        "staff" or "book" or "lute" => new()
        {
            Face = "shout", ["hips"] = new(0, 0, 2), ["torso"] = new(-5), ["head"] = new(5), ["legNear"] = new(16), ["legFar"] = new(-16),
            ["skirt"] = new(-3), ["armNear"] = new(hero.Weapon != "staff" ? 14 : 104), ["handNear"] = new(hero.Weapon != "staff" ? -70 : 14),
            ["weapon"] = new(hero.Weapon == "lute" ? 92 : hero.Weapon == "book" ? 56 : -134), ["armFar"] = new(-96), ["handFar"] = new(-6),
            ["cape"] = new(16), ["tailNear"] = new(22), ["tailFar"] = new(14), ["hairBack"] = new(6),
        },
        "bow" => new()
        {
            Face = "angry", ["torso"] = new(-4), ["legNear"] = new(18), ["legFar"] = new(-16), ["armFar"] = new(-92), ["handFar"] = new(0),
            ["weapon"] = new(92), ["armNear"] = new(-62), ["handNear"] = new(-50), ["head"] = new(5), ["cape"] = new(12), ["tailNear"] = new(20),
            ["tailFar"] = new(12),
        },
        _ => new()
        {
            Face = "shout", ["hips"] = new(0, 8, 6), ["torso"] = new(14), ["head"] = new(-9), ["legNear"] = new(32), ["legFar"] = new(-26),
            ["skirt"] = new(5), ["armNear"] = new(-72, 15, 6), ["handNear"] = new(-16), ["weapon"] = new(hero.Weapon == "spear" ? 166 : 158),
            ["armFar"] = new(44), ["handFar"] = new(-30), ["cape"] = new(24), ["tailNear"] = new(34), ["tailFar"] = new(26), ["hairBack"] = new(7),
        },
    };
}
