using static Art.Ink;

namespace Art;

/// <summary>Draws heroes and monsters by name, with their shadows, in a larger picture.</summary>
public static class Cast
{
    /// <param name="at">The time in the clip, in seconds.</param>
    /// <param name="bare">Whether to leave out weapon and aura, where these would hide a neighbour.</param>
    public static void Friend(Ink ink, string name, float x, float y, float scale, string face = "happy", string clip = "idle", float at = 0,
        bool flip = false, bool bare = false) => ink.At(x, y, () =>
    {
        var hero = bare ? Roster.Named(name).Unarmed with { IsRare = false } : Roster.Named(name);
        var pose = new HeroClips(hero).All[clip].At(at);
        pose.Face = face;
        ink.Fill(Oval(0, 0, 64, 12), Line.WithAlpha(60));
        Hero.Build(hero).Draw(ink, pose);
    }, scale, flip: flip);

    /// <summary>Draws a hero with the face on (x, y), for a picture that shows only head and shoulders.</summary>
    public static void Bust(Ink ink, string name, float x, float y, float scale, string face = "calm") =>
        ink.At(x, y, () => Portraits.Face(ink, Roster.Named(name) with { IsRare = false }, 1, face), scale);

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
