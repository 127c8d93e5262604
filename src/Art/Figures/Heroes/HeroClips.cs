/*
 * Derives the key stances of a hero's clips from the stance at rest, so that a hero needs no clips
 * of its own. Switches over the technique shape WindUp, Blow, Flourish and Beaten, while the
 * temper varies the skill and the victory. All places the stances on a timeline with Once and
 * Loop, and Make turns them into poses for this hero. The stances build on each other by copying,
 * so a change to Ready also reaches WindUp, Drawn, Blow and Flourish.
 */
using SkiaSharp;

namespace Art;

/// <summary>The animations of a hero. They depend on the stance at rest, the temper and the technique of the weapon.</summary>
public sealed class HeroClips(HeroSpec hero)
{
    readonly Stance rest = hero.Stance;
    readonly Technique technique = hero.Weapon.Technique;

    /// <summary>
    /// The clips are built anew at each read, so keep the result if it is needed often. Key times
    /// are shares of the length: in the hit of .5 seconds, the key at .2 comes after .1 seconds. A
    /// stance given twice in a row, like Drawn at .34 and .44, is held.
    /// </summary>
    public IReadOnlyDictionary<string, Clip> All => new Dictionary<string, Clip>
    {
        ["idle"] = Breathing(rest),
        ["talk"] = Breathing(AtEase),
        ["attack"] = technique == Technique.Shoot
            ? Once(.7f, (.15f, WindUp), (.34f, Drawn), (.44f, Drawn), (.5f, Loosed), (.52f, Blow), (.72f, Blow))
            : Once(.7f, (.3f, WindUp), (.45f, Blow), (.7f, Blow)),
        ["skill"] = technique == Technique.Shoot
            ? Once(1.1f, (.15f, WindUp), (.36f, Flourish with { Lift = 14 }), (.6f, Flourish), (.65f, Loosed), (.67f, Blow), (.82f, Blow))
            : Once(1.1f, (.24f, WindUp), (.44f, Flourish with { Lift = 14 }), (.58f, Flourish), (.68f, Blow), (.82f, Blow)),
        ["hit"] = Once(.5f, (.2f, rest with { Face = "shock", Step = -14, Lean = -15, Nod = -14, Free = new(64, 96), Grip = null, Stride = 9, Wind = -16 })),
        ["win"] = Win(),
        ["lose"] = Loop(2.6f, Beaten, (.55f, Beaten with { Breath = 3, Nod = 15, Wind = -4 })),
    };

    /// <summary>The climax of the skill animation, which is also shown in the cut-in.</summary>
    Stance Flourish
    {
        get
        {
            var bold = rest.Temper switch
            {
                Temper.Lively => Blow with { Free = new(70, 140), Kick = 24, Stride = 12, Lean = 7, Nod = 7 },
                Temper.Proud => Blow with { Free = hero.Keepsake is null ? Arm.Akimbo : new(30, 20), Lean = -4, Nod = -4 },
                _ => Blow with { Face = "wink", Free = new(76, 112), Lean = 3, Nod = 8 },
            };
            // The technique has the last word over the temper: Play and Read replace the free arm
            // chosen above, and Shoot drops the bold stance altogether to keep the aim.
            return technique switch
            {
                Technique.Shoot => Drawn with { Wind = 20 },
                Technique.Play => bold with { Free = Arm.Raised, Lean = -6, Grip = null },
                Technique.Read => bold with { Lead = new(60, 104), Free = Arm.Raised },
                Technique.Thrust => bold with { Lead = new(50, 104), Weapon = 32 },
                _ => bold with { Lead = new(70, 116), Weapon = Raised },
            };
        }
    }

    /// <summary>The angle at which a raised weapon does not touch the head. Heroes with broad shoulders need a smaller one.</summary>
    float Raised => technique == Technique.Wave ? 52 : 62 - 32 * hero.Body.Chest;

    /// <summary>The stance in which all attacks start: both feet are on the ground, and the free hand is off the weapon.</summary>
    Stance Ready => rest with { Face = "angry", Stride = 14, Kick = 0, Nod = 0, Grip = null };

    /// <summary>
    /// The step back gives the blow a distance to cover: Swing goes from -10 to 14, and Thrust from
    /// -16 to 24. An archer begins with Drawn instead, but with the string at rest and the hand
    /// still at BowTipX.
    /// </summary>
    Stance WindUp => technique switch
    {
        Technique.Swing => Ready with { Lead = new(104, 128), Weapon = 2, Free = new(30, 10), Lean = -9, Step = -10, Wind = -8 },
        Technique.Thrust => Ready with { Lead = new(-6, 50), Weapon = 80, Free = new(50, 40), Lean = -9, Step = -16, Wind = -8 },
        Technique.Shoot => Drawn with { Face = "angry", IsBowDrawn = false, Grip = new(Weapons.BowTipX, 0) },
        Technique.Play => Ready with { Free = new(74, 120), Lean = -9, Step = -6, Wind = -8 },
        _ => Ready with { Lead = new(30, 88), Weapon = Raised - 4, Free = new(30, -30), Lean = -7, Step = -8, Wind = -8 },
    };

    /// <summary>
    /// Shoot falls to the last arm, which starts from Drawn instead of the lunge and steps back by
    /// 6. Play sets no Lead or Weapon, so the instrument stays where it is at rest.
    /// </summary>
    Stance Blow
    {
        get
        {
            var lunge = Ready with { Face = "shout", Stride = 24, Step = 14, Lean = 11, Wind = 26, Free = new(62, 44) };
            return technique switch
            {
                Technique.Swing => lunge with { Lead = new(78, 88), Weapon = 104 },
                Technique.Thrust => lunge with { Lead = new(76, 92), Weapon = 88, Step = 24 },
                Technique.Cast => lunge with { Lead = new(84, 108), Weapon = 40, Lean = 6, Stride = 16 },
                Technique.Wave => lunge with { Lead = new(84, 96), Weapon = 84, Lean = 7, Stride = 12 },
                Technique.Read => lunge with { Lead = new(74, 100), Weapon = 12, Lean = 5, Stride = 12, Free = new(70, 116) },
                Technique.Play => lunge with { Lean = -6, Stride = 16, Step = 6, Grip = new SKPoint(16, Weapons.LuteStrings + 8) },
                _ => Drawn with { Face = "shout", IsBowDrawn = false, Grip = null, Free = new(70, 20), Step = -6, Wind = 22 },
            };
        }
    }

    Stance Drawn => Ready with
    {
        Face = Expression.Aim.Name,
        Lead = new(74, 80),
        Weapon = 0,
        Lean = -3,
        Stride = 18,
        IsBowDrawn = true,
        Grip = new(-Weapons.BowDraw, 0),
    };

    /// <summary>
    /// Blow follows only .02 of the clip later and derives from Drawn, not from this stance, so the
    /// 150 of the arrow does not carry over.
    /// </summary>
    Stance Loosed => Drawn with { IsBowDrawn = false, Arrow = 150 };

    /// <summary>A stance with a lowered weapon, or one close to the body, so that it does not cover the face of a neighbour.</summary>
    Stance AtEase => technique switch
    {
        Technique.Swing or Technique.Wave => rest with { Lead = Beaten.Lead, Weapon = Beaten.Weapon },
        Technique.Cast or Technique.Thrust when rest.Weapon < 90 => rest with { Lead = new(36, 92), Weapon = 9 },
        _ => rest,
    };

    /// <summary>
    /// Without an angle of its own, a technique lowers the weapon to at least 30: 14 becomes 30,
    /// but 38 stays. For Swing, a leg of 76 gives 56 + 45.6 = 101.6.
    /// </summary>
    Stance Beaten => rest with
    {
        Face = "sad",
        Lean = 5,
        Nod = 11,
        Breath = 1,
        Stride = -2,
        Kick = 0,
        Lift = 0,
        Free = new(10, 2),
        Step = technique == Technique.Swing ? -24 : 0,
        Lead = technique is Technique.Cast or Technique.Thrust ? new(30, 84) : new(24, 44),
        Weapon = technique switch
        {
            // The head of the weapon lies on the ground, which is farther from the hand of a tall hero.
            Technique.Swing => 56 + hero.Body.Leg * .6f,
            Technique.Wave => 120,
            Technique.Play => 92,
            _ => Math.Max(rest.Weapon, 30),
        },
    };

    Clip Win()
    {
        var glad = rest with { Face = "happy", Grip = null, Kick = 0, Lean = 0 };
        if (technique != Technique.Play) glad = glad with { Lead = new(68, 116), Weapon = Raised };
        var high = technique == Technique.Play ? glad : glad with { Lead = Arm.Raised };
        // Lively leaps to a fixed lift of 34, while the last arm adds 10 to the lift at rest, so
        // that a floating hero rises from its own height.
        return rest.Temper switch
        {
            Temper.Lively => Loop(1.2f, glad with { Free = new(62, 130), Stride = 14, Breath = 2 },
                (.35f, high with { Free = Arm.Raised, Lift = 34, Stride = 8, Kick = 28, Nod = 5, Wind = 18 }),
                (.7f, high with { Face = "wink", Free = Arm.Raised, Stride = 14, Nod = -5, Wind = -6 })),
            Temper.Proud => Loop(1.2f, glad with { Free = rest.Free, Stride = 11, Wind = 4 },
                (.35f, high with { Free = rest.Free, Stride = 11, Lean = -5, Nod = -7, Breath = -2, Wind = 18 }),
                (.7f, high with { Face = "wink", Free = rest.Free, Stride = 11, Lean = -4, Nod = -4, Wind = 10 })),
            _ => Loop(1.2f, glad with { Free = new(70, 116), Lean = 3, Nod = 6, Wind = -4 },
                (.35f, glad with { Free = new(84, 146), Lean = -3, Nod = -3, Lift = rest.Lift + 10, Kick = 12, Wind = 10 }),
                (.7f, glad with { Face = "wink", Free = new(80, 136), Nod = 4, Wind = 4 })),
        };
    }

    /// <summary>
    /// Nod and weapon move relative to the stance, which keeps its character. The lift is
    /// multiplied instead: 8 becomes 11.2, but 0 stays 0 and leaves a standing hero on the ground.
    /// </summary>
    Clip Breathing(Stance still) =>
        Loop(1.6f, still, (.5f, still with { Breath = 1.5f, Nod = still.Nod + 1.5f, Wind = 5, Weapon = still.Weapon + 1.5f, Lift = still.Lift * 1.4f }));

    Clip Once(float seconds, params (float At, Stance Stance)[] between) => Make(seconds, loops: false, rest, between);

    Clip Loop(float seconds, Stance ends, params (float At, Stance Stance)[] between) => Make(seconds, loops: true, ends, between);

    /// <summary>
    /// The same stance at 0 and 1 lets a loop repeat without a jump and brings a single clip back
    /// to where it began. The keys between must come in rising order, since they are not sorted
    /// here.
    /// </summary>
    Clip Make(float seconds, bool loops, Stance ends, (float At, Stance Stance)[] between) =>
        new(seconds, loops, [(0, ends.Of(hero)), .. between.Select(key => (key.At, key.Stance.Of(hero))), (1, ends.Of(hero))]);
}
