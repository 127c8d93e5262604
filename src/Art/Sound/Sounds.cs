/*
 * Maps the name of a sound to a recipe, a function that builds its Sfx layer by layer. A caller
 * looks a name up in the table and invokes the function it finds, so looking up or listing names
 * builds no sound. The recipes written here start from a new Sfx, directly or through Blow or
 * Chink, and chain calls that each work on the result of the one before. Burst joins such a chain
 * as an extension method. The table is filled once, when the class is initialised, and starts from
 * the entries of Voices.All().
 */
namespace Art;

/// <summary>All sound effects and voices, by the names that the game asks for.</summary>
public static class Sounds
{
    /// <summary>
    /// The constructor copies the voices first, and the indexer entries are then set on top, so an
    /// entry here silently replaces a voice of the same name, and a later duplicate replaces an
    /// earlier one instead of throwing. Keys are compared exactly, including case, hyphens and
    /// underscores, and indexing with an unknown name throws KeyNotFoundException. The times of the
    /// combo sounds belong together: the top ones start their mallets at .108, three times the .036
    /// that block_piece_combo_rnd03 uses, so change them together. In ui_building_wall, stone 5
    /// knocks at .5 with 440 and again at .551 with 400.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Sfx>> All = new Dictionary<string, Func<Sfx>>(Voices.All())
    {
        // Buttons
        ["ui_select_a"] = () => new Sfx(.5).Mallet(0, "G5", .5, .16).Mallet(.045, "C6", .5, .26, .2).Room(.08, .25).Louder(-3),
        ["ui_select_b"] = () => new Sfx(.5).Wood(0, 900, .22, .04).Mallet(.005, "A5", .5, .22, .2).Room(.08, .25).Louder(-3),
        ["ui_select_c"] = () => new Sfx(.35).Wood(0, 660, .45, .035).Wood(.045, 880, .55, .05).Room(.05, .2).Louder(-4),
        ["ui_select_d"] = () => new Sfx(.35).Wood(0, 880, .45, .035).Wood(.045, 660, .55, .05).Room(.05, .2).Louder(-4),
        ["ui_cancel"] = () => new Sfx(.5).Mallet(0, "E5", .5, .14).Mallet(.055, "A4", .6, .24, .2).Room(.08, .25).Louder(-3),
        ["ui_error"] = () => new Sfx(.5).Mallet(0, "D4", .7, .13, .5).Wood(0, 420, .3, .04).Mallet(.11, "C4", .7, .2, .5).Wood(.11, 380, .3, .04)
            .Room(.06, .2).Louder(-3),

        // The board: a match plays a chord, and every further combo is one step higher
        ["block_piece_swipe"] = () => new Sfx(.4).Air(0, .11, 900, 2600, .35, .6, .05).Wood(.07, 760, .6, .04).Wood(.078, 1140, .25, .03).Click(.07, .3)
            .Room(.06, .2).Louder(-6),
        ["block_piece_3match"] = () => new Sfx(.9).Mallets(0, .035, "C5 E5 G5", .45, .42, .7).Air(0, .05, 2600, 1400, .12).Room(),
        ["block_piece_4match"] = () => new Sfx(1).Mallets(0, .035, "C5 E5 G5 C6", .45, .46, .75).Skin(.105, 160, .35, .14).Air(0, .05, 2600, 1400, .12).Room(),
        ["block_piece_5match"] = () => new Sfx(1.3).Mallets(0, .035, "C5 E5 G5 C6 E6", .42, .5, .8).Skin(.14, 130, .45, .18).Metal(.16, 2350, .12, .7)
            .Air(.02, .4, 1800, 5200, .14, .4, .18).Room(.17, .7).Louder(1),
        ["block_piece_combo"] = () => new Sfx(.9).Mallets(0, .04, "E5 A5", .5, .45, .8).Skin(.04, 190, .25, .12).Room(),
        ["block_piece_combo_rnd01"] = () => new Sfx(1).Mallets(0, .04, "E5 G5 C6", .48, .46, .8).Skin(.08, 180, .3, .13).Room(),
        ["block_piece_combo_rnd02"] = () => new Sfx(1).Mallets(0, .038, "G5 A5 D6", .47, .48, .85).Skin(.076, 165, .36, .14)
            .Bell(.076, "D6", .15, .6).Room().Louder(.5),
        ["block_piece_combo_rnd03"] = () => new Sfx(1.3).Mallets(0, .036, "G5 C6 E6", .45, .5, .9).Skin(.072, 150, .42, .16)
            .Bells(.072, .04, "E6 C6 E6", .15, .7, .25).Air(0, .35, 2000, 5200, .12, .4, .12).Room(.17, .7).Louder(1),
        // The last two are played above the sound before them, which every longer combo also plays.
        ["block_piece_combo_top01"] = () => new Sfx(1.3).Skin(0, 120, .5, .2).Mallets(.108, .036, "G6", .45, .5, .8).Metal(.108, 2900, .1, .6)
            .Room(.17, .7),
        ["block_piece_combo_top02"] = () => new Sfx(1.5).Skin(0, 105, .55, .24).Skin(.072, 140, .4, .18).Mallets(.108, .036, "G6 A6 C7", .42, .5, .8)
            .Metal(.18, 2500, .16, 1).Air(.1, .5, 3000, 6500, .16, .4, .1).Room(.18, .8).Louder(1),
        ["block_piece_shoot"] = () => new Sfx(.6).Skin(0, 210, .4, .1).Air(0, .26, 700, 3800, .6, .5, .09).Air(.03, .2, 2400, 6000, .2, .4, .06).Room(.08, .3)
            .Louder(-2),
        ["block_piece_a"] = () => new Sfx(.8).Air(0, .4, 500, 3600, .55, .45, .2).Tone(0, .32, 392, 784, .3, .5, 1, .08).Metal(.2, 1900, .14, .35)
            .Room(.1, .4),
        ["block_piece_b"] = () => new Sfx(1.5).Skin(0, 95, .7, .4).Thump(0, 330, 62, .8, .5).Thump(0, 520, 130, .35, .3).Air(0, .7, 1700, 260, 1.1, .9, .003)
            .Wood(.05, 240, .3, .08).Wood(.13, 310, .16, .06).Metal(.19, 1300, .08, .3).Room(.16, .8).Louder(2),
        ["block_superpiece_appear"] = () => new Sfx(1.3).Air(0, .3, 900, 4600, .25, .4, .2).Metal(.08, 1250, .22, .35).Metal(.19, 1680, .26, .6)
            .Bells(.19, .055, "C6 E6", .3, .7, .3).Room(.17, .7),
        ["sp_increase"] = () => new Sfx(.8).Tone(0, .3, 587, 880, .3, .6, 2, .06).Tone(.05, .3, 880, 1320, .16, .4, 1, .06).Air(0, .28, 1500, 5000, .2, .4, .18)
            .Room(.12, .4).Louder(-3),

        // Blows: round and funny, never twice the same
        ["enemy_hit"] = () => Blow(210).Metal(.003, 1450, .2, .14).Room(.08, .3),
        ["enemy_hit_rnd01"] = () => Blow(190).Wood(0, 560, .35, .05).Room(.08, .3),
        ["enemy_hit_rnd02"] = () => Blow(230).Skin(.012, 340, .3, .09).Room(.08, .3),
        ["enemy_hit_rnd03"] = () => Blow(205).Wood(0, 780, .35, .05).Room(.08, .3),
        ["enemy_hit_rnd04"] = () => Blow(175).Metal(.003, 1120, .22, .18).Room(.08, .3),
        ["enemy_hit_rnd05"] = () => Blow(245).Skin(.015, 410, .3, .08).Room(.08, .3),
        ["enemy_hit_rnd06"] = () => Blow(220).Metal(.003, 1760, .18, .12).Room(.08, .3),
        ["enemy_death"] = () => new Sfx(1.2).Tone(0, .34, 660, 196, .5, .7, 1, .01, .02).Click(0, .4).Skin(.2, 120, .55, .25).Skin(.26, 165, .3, .16)
            .Air(.2, .45, 1500, 500, .5, .8, .02).Air(.2, .5, 6000, 3500, .16, .5, .01).Room(.13, .5),
        ["enemy_boss_landing"] = () => new Sfx(1.5).Skin(0, 62, .9, .5).Thump(0, 240, 38, .8, .55).Air(0, .6, 1300, 220, .9, .9, .003)
            .Metal(.03, 730, .12, .3).Wood(.1, 260, .25, .07).Wood(.17, 340, .16, .05).Wood(.27, 290, .1, .05).Room(.18, .9).Louder(1),
        // Three bursts, and the crown that drops and rolls
        ["enemy_boss_death"] = () => new Sfx(1.9).Burst(0, 1).Burst(.12, .85).Burst(.24, 1.1).Metal(.55, 1480, .34, .3).Metal(.74, 1480, .24, .25)
            .Metal(.85, 1480, .16, .2).Metal(.92, 1480, .1, .2).Metal(.97, 1480, .07, .2).Room(.17, .8),
        ["enemy_last_blow"] = () => new Sfx(2.2).Skin(0, 74, .9, .45).Click(0, .5).Air(0, .12, 900, 5000, .5, .5, .11).Metal(.12, 410, .4, 1.7)
            .Metal(.12, 545, .22, 1.4).Thump(.12, 170, 44, .7, .6).Air(.12, 1, 7000, 2500, .3, .5, .004).Room(.22, 1.2).Louder(-2),
        ["player_energy_full"] = () => new Sfx(1.3).Skin(0, 190, .3, .12).Metal(.02, 1180, .22, .5).Bells(0, .07, "G5 D6", .42, .9, .3)
            .Air(0, .3, 1600, 4600, .12, .4, .15).Room(.17, .7),
        ["player_energy_release"] = () => new Sfx(1.2).Skin(0, 170, .3, .1).Skin(.1, 190, .36, .1).Skin(.18, 215, .42, .1).Air(0, .5, 500, 4200, .5, .4, .32)
            .Metal(.26, 1320, .3, .6).Thump(.26, 130, 62, .5, .3).Room(.14, .6),
        ["player_skill_active"] = () => new Sfx(1.7).Skin(0, 88, .7, .4).Metal(0, 620, .2, 1.2).Mallets(0, .02, "C4 G4 C5 E5 G5", .42, .9, .6)
            .Bells(.1, .06, "C6 E6", .18, .9, .25).Air(0, .7, 4200, 700, .3, .5, .03).Room(.2, .9).Louder(1),

        // What skills and battle items do
        ["slash"] = () => new Sfx(.7).Air(0, .17, 800, 3400, .9, .4, .1).Air(.12, .26, 3200, 900, .8, .45, .004).Metal(.12, 1850, .3, .35)
            .Thump(.12, 190, 90, .5, .16).Room(.09, .35).Louder(-1.5),
        ["bomb"] = () => new Sfx(1.7).Skin(0, 80, .7, .5).Thump(0, 290, 52, .8, .65).Thump(0, 440, 110, .4, .4).Air(0, .95, 1500, 200, 1.2, .95, .003)
            .Metal(.16, 980, .08, .4).Room(.18, .9).Louder(1),
        ["heal"] = () => new Sfx(1.9).Plucks(0, .07, "C5 E5 G5 A5 C6", .34, .8, .35).Bells(.3, .09, "E5 G5 C6", .2, 1, .2)
            .Air(0, .9, 900, 2600, .1, .4, .5).Room(.2, 1),
        ["reveal"] = () => new Sfx(1.9).Air(0, .6, 500, 3400, .3, .4, .42).Mallets(.02, .06, "C4 E4 G4 C5", .3, .6)
            .Bells(.28, .05, "G5 C6 E6", .28, 1, .25).Room(.2, .9),
        ["collect"] = () => new Sfx(1.1).Mallets(0, .055, "G4 C5 E5", .42, .5).Bell(.12, "G5", .28, .8, .3).Room(.15, .6),
        ["cancel"] = () => new Sfx(1.3).Tone(0, .6, 330, 196, .4, 1, 1, .03, .03).Tone(.05, .7, 262, 147, .35, .8, 1, .05, .03)
            .Air(0, .6, 1400, 400, .25, .6, .1).Wood(.02, 260, .3, .09).Room(.16, .7),

        // Rewards that fly to their counters. Several arrive at once, and together must stay softer than a blow.
        ["item_pickup_common"] = () => Chink().Louder(-12),
        // The same for a single reward, found at the end of a battle
        ["item_pickup_find"] = () => Chink().Louder(-3),
        ["item_pickup_diamond"] = () => new Sfx(1.2).Bells(0, .06, "E5 A5 E6", .4, .8, .45).Room(.16, .6).Louder(-1),
        ["item_pickup_rice"] = () => new Sfx(.7).Air(0, .07, 2400, 1900, .35, .7, .012).Air(.075, .09, 2700, 1900, .4, .7, .012).Wood(.02, 440, .4, .06)
            .Wood(.09, 590, .5, .07).Room(.08, .3).Louder(-3.5),
        ["item_pickup_metal"] = () => new Sfx(.9).Metal(0, 790, .4, .4).Metal(.075, 1060, .42, .5).Wood(0, 640, .25, .03).Wood(.075, 700, .2, .03).Room(.11, .4)
            .Louder(-3.5),

        // Heroes grow
        ["evt_buildup"] = () => new Sfx(.7).Plucks(0, .032, "C5 D5 E5 G5 A5", .36, .3, .4).Air(0, .24, 900, 3000, .25, .5, .16).Room(.1, .35)
            .Louder(-2),
        ["evt_buildup_succeed_a"] = () => new Sfx(1.2).Mallets(0, .06, "G4 C5 E5", .45, .5).Bells(.18, .01, "G5 C6", .25, .8, .3).Room(.15, .6),
        // The player's star rises, and lights up
        ["evt_player_level"] = () => new Sfx(2.4).Air(0, .42, 600, 4600, .4, .4, .38).Skin(0, 150, .3, .1).Skin(.14, 170, .34, .1).Skin(.26, 190, .38, .1)
            .Skin(.4, 90, .6, .35).Mallets(.4, .016, "C4 G4 C5 E5 G5", .38, 1, .7).Mallets(.62, .012, "A4 C5 E5 A5", .3, .7, .7)
            .Mallets(.78, .012, "G4 C5 G5 C6", .36, 1.1, .7).Metal(.78, 1900, .14, 1.1).Room(.22, 1.1).Louder(1),
        ["evt_ascension"] = () => new Sfx(1.4).Mallet(.04, "G4", .4, .15).Mallet(.14, "C5", .45, .18).Air(.2, .6, 500, 3800, .5, .4, .46)
            .Plucks(.3, .05, "C5 E5 G5 A5 C6 D6 E6", .24, .35, .35).Room(.14, .6),
        ["evt_char_awaken"] = () => new Sfx(2.4).Thump(0, 140, 55, .6, .45).Mallets(0, .018, "C4 G4 C5 E5 G5", .38, 1, .35)
            .Bells(.12, .075, "G5 C6 E6 C6", .24, 1.1, .25).Air(0, .9, 3000, 900, .2, .5, .03).Room(.22, 1.1).Louder(.5),
        ["evt_char_evolution"] = () => new Sfx(3.2).Thump(0, 140, 48, .7, .55).Mallets(0, .016, "C4 E4 G4 C5 E5 G5", .36, 1.1, .35)
            .Plucks(.12, .05, "C5 D5 E5 G5 A5 C6 D6 E6", .2, .9, .35).Mallets(.62, .014, "A4 C5 E5 A5", .3, 1.1, .3)
            .Bells(.64, .09, "C6 E6 C6 G5 C6", .22, 1.2, .25).Air(0, 1.2, 3000, 800, .2, .5, .03).Room(.24, 1.3).Louder(2),

        // The summoning: a star falls, waits to be touched and bursts, the brighter the better
        ["gacha_intro"] = () => new Sfx(2.6).Air(0, 1.5, 3600, 700, .3, .35, .7).Bells(0, .11, "E6 D6 C6 A5 G5 E5 D5 C5 A4 G4", .24, .7, .25)
            .Thump(1.25, 130, 60, .5, .35).Mallet(1.25, "C4", .4, .7).Room(.22, 1.1),
        ["gacha_wait"] = () => new Sfx(2.4).Bells(0, .3, "C5 G5 E5 A5", .24, 1.2, .2).Air(0, 1.6, 1200, 1900, .05, .3, .8).Room(.25, 1.2).Louder(-6),
        ["gacha_fx1"] = () => new Sfx(2.2).Air(0, .6, 500, 3000, .35, .4, .5).Thump(.5, 150, 60, .6, .4).Mallets(.5, .03, "C4 G4 C5 E5", .42, .9)
            .Room(.2, .9),
        ["gacha_fx2"] = () => new Sfx(2.6).Air(0, .6, 500, 3400, .35, .4, .5).Plucks(.08, .055, "C4 E4 G4 C5 E5 G5", .25, .6)
            .Thump(.5, 150, 55, .65, .45).Mallets(.5, .025, "C4 G4 C5 E5 G5", .4, 1).Bells(.62, .08, "G5 C6", .25, 1.1, .3).Room(.22, 1).Louder(1),
        ["gacha_fx3"] = () => new Sfx(3.4).Air(0, .62, 400, 3800, .4, .4, .54).Plucks(.04, .045, "C4 D4 E4 G4 A4 C5 D5 E5 G5 A5", .22, .6)
            .Thump(.52, 150, 46, .75, .6).Mallets(.52, .02, "C4 E4 G4 C5 E5 G5 C6", .36, 1.2).Bells(.66, .07, "E5 G5 C6 E6 C6 E6", .22, 1.3, .25)
            .Air(.52, 1.2, 3200, 1200, .15, .4, .02).Room(.25, 1.3).Louder(1),
        ["gacha_chara-in_normal"] = () => new Sfx(1.8).Air(0, .3, 800, 2800, .3, .4, .24).Mallets(.2, .03, "G4 C5 E5", .42, .8)
            .Bell(.29, "G5", .2, .9).Room(.18, .8),
        ["gacha_chara-in_rainbow"] = () => new Sfx(3).Air(0, .34, 700, 3600, .35, .4, .28).Thump(.24, 140, 55, .5, .45)
            .Mallets(.24, .02, "C4 G4 C5 E5 G5", .36, 1.1).Bells(.34, .055, "C5 D5 E5 G5 A5 C6 D6 E6", .2, 1.1, .25).Room(.24, 1.2).Louder(1.5),
        ["gacha_star_normal"] = () => new Sfx(.8).Bell(0, "C6", .42, .45, .35).Mallet(0, "C5", .25, .2).Room(.12, .4).Louder(-3),
        ["gacha_star_evo"] = () => new Sfx(1.6).Bells(0, .045, "G5 C6 E6", .36, 1, .35).Mallets(0, .02, "C5 G5", .3, .6)
            .Air(0, .5, 3600, 1600, .15, .4, .03).Room(.2, .9),
        ["gacha_hex-icon"] = () => new Sfx(1.1).Wood(0, 620, .4, .05).Bells(.03, .06, "D5 A5", .36, .8, .4).Room(.15, .6).Louder(-1),

        // The garden is built of wood
        ["ui_building_list-open"] = () => new Sfx(.7).Air(0, .14, 700, 1900, .3, .6, .08).Wood(.1, 392, .5, .07).Wood(.15, 523, .5, .07).Wood(.2, 784, .55, .08)
            .Room(.1, .35).Louder(-2),
        ["ui_building_start"] = () => new Sfx(1).Wood(0, 560, .7, .06).Metal(0, 2100, .1, .08).Wood(.15, 560, .6, .06).Metal(.15, 2100, .09, .08)
            .Wood(.3, 700, .8, .08).Metal(.3, 2400, .14, .14).Air(.3, .16, 1400, 600, .2, .8, .004).Room(.13, .5).Louder(-4),
        ["ui_building_end"] = () => new Sfx(1.8).Wood(0, 523, .55, .12).Wood(.08, 659, .55, .12).Wood(.16, 784, .55, .12).Wood(.24, 1047, .6, .14)
            .Mallets(0, .08, "C5 E5 G5 C6", .3, .5, .8).Skin(.24, 140, .35, .2).Bells(.32, .015, "G5 C6 E6", .16, 1.1, .3).Room(.18, .8).Louder(1),
        ["ui_building_wall"] = () => Enumerable.Range(0, 16).Aggregate(new Sfx(2.1), (sound, stone) => sound
            .Wood(stone * .1, 330 + stone * 22, .45, .07).Wood(stone * .1 + .035 + stone % 3 * .008, 290 + stone * 22, .3, .06))
            .Air(0, 1.6, 700, 3400, .12, .5, 1.4).Room(.14, .6).Louder(-3),
        ["ui_building_draging"] = () => new Sfx(.16).Wood(0, 480, .4, .025).Air(0, .03, 1200, 800, .2, .8, .006).Louder(-10),
        ["ui_building_haichi-kanryo"] = () => new Sfx(.8).Thump(0, 300, 110, .7, .2).Wood(0, 380, .6, .08).Wood(.012, 610, .3, .05)
            .Air(.01, .26, 1300, 500, .6, .8, .01).Room(.1, .4),
        ["ui_building_tekkyo"] = () => new Sfx(1).Wood(0, 620, .5, .05).Wood(.07, 500, .45, .05).Wood(.13, 390, .5, .07).Wood(.21, 290, .4, .09)
            .Air(.05, .42, 1500, 450, .5, .8, .03).Room(.1, .4),
        ["ui_building_buzzer"] = () => new Sfx(.55).Tone(0, .16, 294, 277, .5, 1.3, 1, .008).Tone(.15, .24, 262, 233, .5, 1.3, 1, .008)
            .Wood(0, 330, .2, .04).Wood(.15, 300, .2, .04).Room(.05, .2).Louder(-3),
    };

    /// <summary>
    /// Adds one explosion to a sound under construction and returns the result, so that it can be
    /// repeated within a chain; enemy_boss_death calls it at 0, .12 and .24. The three layers all
    /// start at the same moment, and the given volume scales them together while their pitches stay
    /// fixed, which keeps their balance: a volume of .85 gives .425 to the skin, .595 to the thump
    /// and .68 to the air. It calls neither Room nor Louder, because those come once in the caller,
    /// after the last layer.
    /// </summary>
    static Sfx Burst(this Sfx sound, double at, double volume) => sound.Skin(at, 110, volume * .5, .22).Thump(at, 300, 60, volume * .7, .4)
        .Air(at, .5, 2400, 350, volume * .8, .9, .003);

    /// <summary>
    /// The common body of item_pickup_common and item_pickup_find, which differ only in the Louder
    /// call that they append, -12 against -3. A change to the layers or the room here is therefore
    /// heard in both, while their loudness is set in the table. Room is already called here, unlike
    /// in Blow, so callers need not add it. Each call starts a new Sfx, so the two sounds share no
    /// object.
    /// </summary>
    static Sfx Chink() => new Sfx(.6).Wood(0, 1050, .25, .03).Metal(.012, 1980, .34, .22).Room(.1, .3);

    /// <summary>
    /// The common body of the enemy_hit sounds. Each caller passes its own pitch, from 175 to 245,
    /// then adds a single layer of wood, skin or metal to tell the variants apart, and calls Room
    /// last, which is why Room is missing here. The pitch sets the skin directly and both ends of
    /// the thump: 210 makes it go from 420 to 126. Click and air do not depend on it, so the attack
    /// is the same in all variants. Louder is called before the caller's extra layer, so that
    /// layer's own volume has to be chosen by ear against the finished body.
    /// </summary>
    static Sfx Blow(double pitch) => new Sfx(.6).Thump(0, pitch * 2, pitch * .6, .6, .16).Skin(0, pitch, .45, .12, .9).Click(0, .65)
        .Air(0, .08, 2600, 900, .45, .8, .002).Louder(-2.5);
}
