/*
 * Replaces the game's speaker with a tape, and calculates levels from the recorded samples.
 * Measure runs once with the volumes as they are and once with all at 1, each time in a new game
 * with a veteran. In it, Tapping records music with button sounds for the menus and the garden,
 * and then a real battle follows. Report prints each result.
 */
using System.CommandLine;
using Game.Quest;
using Game.Samples;

namespace Game.Commands;

/// <summary>Plays the garden, a menu and a battle without a sound device, and prints how loud each was.</summary>
sealed class LoudnessCommand : Command
{
    const int Quest = 210, TeamLevel = 12;
    const double Seconds = 60, SecondsBetweenTaps = 2;

    public LoudnessCommand() : base("loudness", "Measure the sound of the garden, the menus and a battle.") => SetAction(_ =>
    {
        Measure("default volumes", volume: null);
        Measure("full volumes", volume: 1);
    });

    static void Measure(string setting, float? volume)
    {
        using var game = PlayedGame.AtHome(Veteran.Prepare);
        var tape = new Tape();
        game.Run(() =>
        {
            // The tape must be in place before the music starts, or the beginning would go to the
            // former speaker.
            game.Host.Speaker = tape;
            var sound = SoundManager.Instance;
            if (volume is { } all) sound.BgmVolume = sound.SeVolume = sound.VoiceVolume = all;
            sound.PlayBGM(Music.Quests, isFadeInOut: false);
        });
        // No menu is opened: the quest music and the sounds of Tapping stand in for one.
        Report("menus", Tapping());
        game.Run(() => SoundManager.Instance.PlayBGM(Music.Home, isFadeInOut: false));
        Report("garden", Tapping());

        var tour = new BattleTour(game);
        tour.Train(TeamLevel);
        var battle = tour.StartQuest(Quest);
        game.TapAndWait("ButtonSpeed", "ButtonAuto");
        // Recording ends after 60 seconds or with the battle, so the printed duration can be
        // shorter here.
        Report($"quest {Quest} on Auto x2", tape.Record(game, seconds => seconds < Seconds && !battle.IsOver));

        float[] Tapping()
        {
            int taps = 0;
            return tape.Record(game, seconds =>
            {
                // With taps counting those already played, sounds fall due just after 0, 2, 4
                // seconds and so on, alternating between Select and Cancel.
                bool isDue = seconds > taps * SecondsBetweenTaps;
                if (isDue) game.Run(() => SoundManager.Instance.Play(AudioType.SE, taps++ % 2 == 0 ? UiSound.Select : UiSound.Cancel));
                return seconds < Seconds;
            });
        }

        void Report(string place, float[] samples)
        {
            // The average is taken from squares, hence 10 instead of 20, which puts both values on
            // one scale: a constant 0.5 gives -6.0 dB for each, and full scale gives 0.
            double average = 10 * Math.Log10(samples.Average(sample => sample * sample)), peak = 20 * Math.Log10(samples.Max(Math.Abs));
            Console.WriteLine($"{setting}, {place} ({samples.Length / Tape.Channels / Tape.Rate} s): average {average:0.0} dB, peak {peak:0.0} dB, " +
                $"{samples.Count(sample => Math.Abs(sample) >= 1)} samples at full scale");
        }
    }
}
