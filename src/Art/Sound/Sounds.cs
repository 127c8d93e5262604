namespace Art;

/// <summary>All sound effects and voices, by the names that the game asks for.</summary>
public static class Sounds
{
    public static readonly IReadOnlyDictionary<string, Func<Sfx>> All = new Dictionary<string, Func<Sfx>>(Voices.All())
    {
        // Buttons
        ["ui_select_a"] = () => new Sfx(.5).Mallet(0, "G5", .5, .16).Mallet(.045, "C6", .5, .26, .2).Room(.08, .25).Louder(-3),
        ["ui_select_b"] = () => new Sfx(.5).Wood(0, 900, .22, .04).Mallet(.005, "A5", .5, .22, .2).Room(.08, .25).Louder(-3),
        ["ui_select_c"] = () => new Sfx(.35).Mallet(0, "E5", .45, .1).Mallet(.035, "A5", .5, .16, .2).Room(.05, .2).Louder(-4),
        ["ui_select_d"] = () => new Sfx(.35).Mallet(0, "A5", .4, .1).Mallet(.035, "E5", .5, .16, .2).Room(.05, .2).Louder(-4),
        ["ui_cancel"] = () => new Sfx(.5).Mallet(0, "E5", .5, .14).Mallet(.055, "A4", .6, .24, .2).Room(.08, .25).Louder(-3),
        ["ui_error"] = () => new Sfx(.5).Mallet(0, "D4", .7, .13, .5).Wood(0, 420, .3, .04).Mallet(.11, "C4", .7, .2, .5).Wood(.11, 380, .3, .04)
            .Room(.06, .2).Louder(-3),

        // The board: a match names the chord, every further combo climbs one step higher
        ["block_piece_swipe"] = () => new Sfx(.4).Air(0, .11, 900, 2600, .35, .6, .05).Wood(.07, 760, .5, .035).Mallet(.07, "D5", .25, .1)
            .Room(.06, .2).Louder(-4),
        ["block_piece_3match"] = () => new Sfx(.9).Mallets(0, .035, "C5 E5 G5", .45, .42).Air(0, .05, 2600, 1400, .12).Room(),
        ["block_piece_4match"] = () => new Sfx(1).Mallets(0, .035, "C5 E5 G5 C6", .45, .46).Bell(.1, "G5", .18, .5).Air(0, .05, 2600, 1400, .12)
            .Room(),
        ["block_piece_5match"] = () => new Sfx(1.3).Mallets(0, .035, "C5 E5 G5 C6 E6", .42, .5).Bells(.16, .05, "G5 C6", .22, .8)
            .Air(.02, .4, 1800, 4200, .12, .4, .18).Room(.17, .7).Louder(1),
        ["block_piece_combo"] = () => new Sfx(.9).Mallets(0, .04, "E5 A5", .5, .45).Bell(.04, "A5", .15, .45).Room(),
        ["block_piece_combo_rnd01"] = () => new Sfx(1).Mallets(0, .04, "E5 G5 C6", .48, .46).Bell(.08, "C6", .17, .5).Room(),
        ["block_piece_combo_rnd02"] = () => new Sfx(1).Mallets(0, .038, "G5 A5 D6", .47, .48).Bell(.076, "D6", .19, .6).Room().Louder(.5),
        ["block_piece_combo_rnd03"] = () => new Sfx(1.3).Mallets(0, .036, "G5 C6 E6", .45, .5).Bells(.072, .04, "E6 C6 E6", .17, .7, .25)
            .Air(0, .35, 2000, 4200, .1, .4, .12).Room(.17, .7).Louder(1),
        ["block_piece_shoot"] = () => new Sfx(.6).Air(0, .26, 700, 3400, .5, .5, .09).Plucks(0, .03, "D5 G5 A5", .3, .25, .4).Room(.08, .3)
            .Louder(-2),
        ["block_piece_a"] = () => new Sfx(.8).Air(0, .4, 500, 3600, .55, .45, .2).Tone(0, .32, 392, 784, .3, .5, 1, .08).Mallet(.2, "G5", .3, .3)
            .Room(.1, .4),
        ["block_piece_b"] = () => new Sfx(1.5).Thump(0, 330, 62, .8, .5).Thump(0, 520, 130, .35, .3).Air(0, .7, 1700, 260, 1.1, .9, .003)
            .Wood(.05, 240, .3, .08).Wood(.13, 310, .16, .06).Wood(.19, 200, .12, .06).Room(.16, .8).Louder(2),
        ["block_superpiece_appear"] = () => new Sfx(1.3).Air(0, .3, 900, 3800, .25, .4, .2).Bells(.08, .055, "C5 G5 C6 E6", .36, .7, .3)
            .Room(.17, .7),
        ["sp_increase"] = () => new Sfx(.8).Plucks(0, .045, "D5 E5 G5 A5", .32, .4, .35).Tone(0, .3, 587, 880, .16, .3, 1, .06).Room(.12, .4)
            .Louder(-3),

        // Blows: round and funny, never twice the same
        ["enemy_hit"] = () => Hit(210, 620, "D4"),
        ["enemy_hit_rnd01"] = () => Hit(190, 560, "C4"),
        ["enemy_hit_rnd02"] = () => Hit(230, 690, "E4"),
        ["enemy_hit_rnd03"] = () => Hit(205, 780, "G4"),
        ["enemy_hit_rnd04"] = () => Hit(175, 500, "A3"),
        ["enemy_hit_rnd05"] = () => Hit(245, 840, "A4"),
        ["enemy_hit_rnd06"] = () => Hit(220, 590, "G3"),
        ["enemy_death"] = () => new Sfx(1.2).Tone(0, .34, 660, 196, .5, .7, 1, .01, .02).Thump(.2, 150, 60, .5, .25)
            .Air(.2, .45, 1500, 500, .5, .8, .02).Bells(.34, .06, "E5 A5 C6", .14, .5).Room(.13, .5),
        ["player_energy_full"] = () => new Sfx(1.3).Bells(0, .07, "G5 D6", .42, .9, .3).Mallet(0, "G4", .35, .5)
            .Air(0, .3, 1600, 3800, .12, .4, .15).Room(.17, .7),
        ["player_energy_release"] = () => new Sfx(1.2).Air(0, .5, 500, 3400, .45, .4, .32).Plucks(.04, .035, "C4 G4 C5 E5 G5 C6", .34, .6, .4)
            .Thump(.28, 130, 62, .45, .3).Room(.14, .6),
        ["player_skill_active"] = () => new Sfx(1.7).Thump(0, 150, 60, .7, .4).Mallets(0, .02, "C4 G4 C5 E5 G5", .42, .9, .4)
            .Bells(.1, .06, "C6 E6", .18, .9, .25).Air(0, .7, 3200, 600, .3, .5, .03).Room(.2, .9).Louder(2),

        // What skills and battle items do
        ["slash"] = () => new Sfx(.7).Air(0, .17, 800, 3400, .9, .4, .1).Air(.12, .26, 3200, 900, .8, .45, .004).Wood(.125, 520, .35, .05)
            .Thump(.12, 190, 90, .5, .16).Room(.09, .35),
        ["bomb"] = () => new Sfx(1.7).Thump(0, 290, 52, .8, .65).Thump(0, 440, 110, .4, .4).Air(0, .95, 1500, 200, 1.2, .95, .003)
            .Mallet(0, "C4", .3, .4, .6).Room(.18, .9).Louder(2),
        ["heal"] = () => new Sfx(1.9).Plucks(0, .07, "C5 E5 G5 A5 C6", .34, .8, .35).Bells(.3, .09, "E5 G5 C6", .2, 1, .2)
            .Air(0, .9, 900, 2600, .1, .4, .5).Room(.2, 1),
        ["reveal"] = () => new Sfx(1.9).Air(0, .6, 500, 3400, .3, .4, .42).Mallets(.02, .06, "C4 E4 G4 C5", .3, .6)
            .Bells(.28, .05, "G5 C6 E6", .28, 1, .25).Room(.2, .9),
        ["collect"] = () => new Sfx(1.1).Mallets(0, .055, "G4 C5 E5", .42, .5).Bell(.12, "G5", .28, .8, .3).Room(.15, .6),
        ["cancel"] = () => new Sfx(1.3).Tone(0, .6, 330, 196, .4, 1, 1, .03, .03).Tone(.05, .7, 262, 147, .35, .8, 1, .05, .03)
            .Air(0, .6, 1400, 400, .25, .6, .1).Wood(.02, 260, .3, .09).Room(.16, .7),

        // Things that come flying into the purse
        ["item_pickup_common"] = () => new Sfx(.6).Wood(0, 1050, .25, .03).Bell(.01, "A5", .42, .3, .3).Room(.1, .3).Louder(-3),
        ["item_pickup_diamond"] = () => new Sfx(1.2).Bells(0, .06, "E5 A5 E6", .4, .8, .45).Room(.16, .6).Louder(-1),
        ["item_pickup_rice"] = () => new Sfx(.7).Air(0, .07, 2400, 1900, .35, .7, .012).Air(.075, .09, 2700, 1900, .4, .7, .012)
            .Plucks(.02, .07, "G4 C5", .5, .35, .4).Room(.08, .3).Louder(-2),
        ["item_pickup_metal"] = () => new Sfx(.9).Tone(0, .38, 784, 784, .3, 1.1, 1.41).Tone(.075, .45, 1047, 1047, .3, 1, 1.41)
            .Wood(0, 640, .25, .03).Wood(.075, 700, .2, .03).Room(.11, .4).Louder(-2),

        // Heroes grow
        ["evt_buildup"] = () => new Sfx(.7).Plucks(0, .032, "C5 D5 E5 G5 A5", .36, .3, .4).Air(0, .24, 900, 3000, .25, .5, .16).Room(.1, .35)
            .Louder(-2),
        ["evt_buildup_succeed_a"] = () => new Sfx(1.2).Mallets(0, .06, "G4 C5 E5", .45, .5).Bells(.18, .01, "G5 C6", .25, .8, .3).Room(.15, .6),
        ["evt_ascension"] = () => new Sfx(1.4).Mallet(.04, "G4", .4, .15).Mallet(.14, "C5", .45, .18).Air(.2, .6, 500, 3800, .5, .4, .46)
            .Plucks(.3, .05, "C5 E5 G5 A5 C6 D6 E6", .24, .35, .35).Room(.14, .6),
        ["evt_char_awaken"] = () => new Sfx(2.4).Thump(0, 140, 55, .6, .45).Mallets(0, .018, "C4 G4 C5 E5 G5", .38, 1, .35)
            .Bells(.12, .075, "G5 C6 E6 C6", .24, 1.1, .25).Air(0, .9, 3000, 900, .2, .5, .03).Room(.22, 1.1).Louder(1.5),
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
            .Air(.52, 1.2, 3200, 1200, .15, .4, .02).Room(.25, 1.3).Louder(2),
        ["gacha_chara-in_normal"] = () => new Sfx(1.8).Air(0, .3, 800, 2800, .3, .4, .24).Mallets(.2, .03, "G4 C5 E5", .42, .8)
            .Bell(.29, "G5", .2, .9).Room(.18, .8),
        ["gacha_chara-in_rainbow"] = () => new Sfx(3).Air(0, .34, 700, 3600, .35, .4, .28).Thump(.24, 140, 55, .5, .45)
            .Mallets(.24, .02, "C4 G4 C5 E5 G5", .36, 1.1).Bells(.34, .055, "C5 D5 E5 G5 A5 C6 D6 E6", .2, 1.1, .25).Room(.24, 1.2).Louder(1.5),
        ["gacha_star_normal"] = () => new Sfx(.8).Bell(0, "C6", .42, .45, .35).Mallet(0, "C5", .25, .2).Room(.12, .4).Louder(-3),
        ["gacha_star_evo"] = () => new Sfx(1.6).Bells(0, .045, "G5 C6 E6", .36, 1, .35).Mallets(0, .02, "C5 G5", .3, .6)
            .Air(0, .5, 3600, 1600, .15, .4, .03).Room(.2, .9),
        ["gacha_hex-icon"] = () => new Sfx(1.1).Wood(0, 620, .4, .05).Bells(.03, .06, "D5 A5", .36, .8, .4).Room(.15, .6).Louder(-1),

        // The garden is built of wood
        ["ui_building_list-open"] = () => new Sfx(.7).Air(0, .14, 700, 1900, .3, .6, .08).Wood(.1, 520, .4, .05)
            .Plucks(.1, .04, "G4 C5 E5", .32, .35, .35).Room(.1, .35).Louder(-2),
        ["ui_building_start"] = () => new Sfx(1).Wood(0, 560, .7, .06).Wood(.15, 560, .6, .06).Wood(.3, 700, .8, .07).Mallet(.3, "C5", .3, .4)
            .Air(.3, .16, 1400, 600, .2, .8, .004).Room(.13, .5),
        ["ui_building_end"] = () => new Sfx(1.8).Wood(0, 700, .4, .05).Mallets(0, .08, "C5 E5 G5 C6", .42, .6)
            .Bells(.32, .015, "G5 C6 E6", .2, 1.1, .3).Room(.18, .8).Louder(1),
        ["ui_building_draging"] = () => new Sfx(.16).Wood(0, 480, .4, .025).Air(0, .03, 1200, 800, .2, .8, .006).Louder(-10),
        ["ui_building_haichi-kanryo"] = () => new Sfx(.8).Thump(0, 300, 110, .7, .2).Wood(0, 380, .5, .06).Air(.01, .26, 1300, 500, .6, .8, .01)
            .Mallet(.05, "G4", .3, .3).Room(.1, .4),
        ["ui_building_tekkyo"] = () => new Sfx(1).Wood(0, 620, .5, .05).Wood(.07, 500, .45, .05).Wood(.13, 390, .45, .06)
            .Air(.05, .42, 1500, 450, .5, .8, .03).Mallet(.14, "D4", .35, .25).Room(.1, .4),
        ["ui_building_buzzer"] = () => new Sfx(.55).Tone(0, .16, 294, 277, .5, 1.3, 1, .008).Tone(.15, .24, 262, 233, .5, 1.3, 1, .008)
            .Wood(0, 330, .2, .04).Wood(.15, 300, .2, .04).Room(.05, .2).Louder(-3),
    };

    static Sfx Hit(double body, double knock, string note) =>
        new Sfx(.6).Thump(0, body * 2, body * .6, .75, .16).Wood(0, knock, .35, .04).Mallet(.004, note, .3, .14, .5)
            .Air(0, .08, 2200, 700, .45, .8, .002).Room(.08, .3);
}
