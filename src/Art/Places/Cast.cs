using static Art.Ink;

namespace Art;

/// <summary>Heroes and monsters by their names, standing on their shadows in a larger picture.</summary>
public static class Cast
{
    /// <param name="at">The moment of the clip, in seconds.</param>
    public static void Friend(Ink ink, string name, float x, float y, float scale, string face = "happy", string clip = "idle", float at = 0,
        bool flip = false) => ink.At(x, y, () =>
    {
        var hero = Roster.Named(name);
        var pose = Motion.OfHero(hero)[clip].At(at);
        pose.Face = face;
        ink.Fill(Oval(0, 0, 64, 12), Line.WithAlpha(60));
        Hero.Build(hero).Draw(ink, pose);
    }, scale, flip: flip);

    public static void Foe(Ink ink, string name, float x, float y, float scale)
    {
        var monster = Monsters.Named(name);
        ink.At(x, y, () =>
        {
            ink.Fill(Oval(0, 0, 74, 13), Line.WithAlpha(60));
            monster.Figure.Draw(ink, new Pose());
        }, scale * monster.Size);
    }
}
