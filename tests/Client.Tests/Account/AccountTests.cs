/*
 * Plays through the profile and the options with taps and typing, and checks the dialogs, the
 * player's data and the saved settings. xUnit creates the class anew for each test, so each has
 * its own game, which Dispose ends. OpenOptions, Rename and Restart are the shared routes through
 * the screens, and LabelOf reads what these show. Singletons of the game, such as LanguageManager,
 * are reached inside game.Run.
 */
using System.Collections.Concurrent;
using Game.Account;
using Game.Boot;
using Game.City;
using Game.Option;
using Game.Social;
using Tavix.Language;

namespace Client.Tests;

/// <summary>The options, and all that they lead to, in a whole game with its server.</summary>
public sealed class AccountTests : IDisposable
{
    readonly PlayedGame game = PlayedGame.AtHome(isDeveloper: true);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Starts from the garden, so after a restart it can be called again only when Restart has led
    /// back there.
    /// </summary>
    void OpenOptions(string section) => game.TapAndWait("ButtonMenu", "ButtonOption", section + "/Header");

    /// <summary>Confirms the box that asks for a restart, and returns to the garden.</summary>
    void Restart()
    {
        game.WaitFor<DialogAppRestart>();
        game.TapAndWait("ButtonOk");
        game.WaitFor<TitleSceneController>();
        game.EnterCity();
    }

    /// <summary>
    /// Waits for the component first, so it can be called while a screen is still opening. The path
    /// starts at that component's node.
    /// </summary>
    Label LabelOf<T>(string path) where T : Component => game.WaitFor<T>().Node.Find(path)!.Get<Label>()!;

    /// <summary>
    /// Needs the open profile. It does not check the outcome, because that differs: the name may
    /// change at once, or a question about the price or a lack of gems may follow.
    /// </summary>
    void Rename(string name)
    {
        game.TapAndWait("ButtonRename");
        game.Type(name); // the field already has the focus, and typing replaces the old name
        game.Press("Return");
        game.Step(.6);
    }

    [Fact]
    public void With_all_sections_open_the_options_scroll_until_their_last_button_stands_free()
    {
        OpenOptions("OtherModule");
        // OpenOptions has opened the fifth section already; a second tap on its header would close
        // it.
        foreach (string section in (string[])["Support", "Account", "Language", "Sound"]) game.TapAndWait($"{section}Module/Header");
        game.Wheel(new(Canvas.Width / 2, Canvas.Height / 2), steps: -30);
        var last = game.WaitFor<OtherModule>().Node.Find("Card/Body")!.Children[^1];
        // Half the height is taken from the centre to get the button's edge: a centre at 150 and a
        // height of 80 give 110, which lies within 60 to 200.
        Assert.InRange(last.ToCanvas(last.Middle).Y - last.Size.Y / 2, 60, 200);
    }

    [Fact]
    public void A_name_with_a_fault_is_not_sent()
    {
        const string old = "Mia";
        game.TapAndWait("ButtonProfile");
        // This first change succeeds, so that "Mia" is the player's present name when the table
        // tries it again.
        Rename(old);
        game.TapAndWait("ButtonRename");
        var refusal = LabelOf<DialogChangeName>("Root/Refusal");
        Assert.Equal("", refusal.Text); // nothing was written yet
        (string Name, string Reason)[] refused =
        [
            ("Rosie the Seconds", "This name is too long."),
            (old, "That is your name already."),
            ("   ", ""),
            ("<b>GameMaster", "Please leave out the red word."),
        ];
        // One dialog serves the whole table, because a refused name leaves it open. Each round
        // selects the old text, so that typing replaces it. Spaces alone get no reason, so there
        // only the unchanged name proves the refusal.
        foreach (var (name, reason) in refused)
        {
            game.TapAndWait("Root/Name");
            game.Press("A", command: true);
            game.Type(name);
            game.Press("Return");
            Assert.True(game.Find("Root/Name").Get<InputField>()!.IsSelected); // so that the player can correct it
            game.TapAndWait("ButtonYes");
            Assert.Equal((reason, old), (refusal.Text, game.Player.BaseComp.Name));
        }
        // Relies on the entry with the tag being the last of the table. The tag must appear as
        // escaped text and not take effect.
        Assert.Contains(TextTags.Escape("<b>"), LabelOf<DialogChangeName>("Root/Name/Refused").Text);
    }

    [Fact]
    public void The_first_new_name_is_free_and_the_next_costs_gems()
    {
        int price = game.Player.SystemConst.RenameRequiredGem;
        game.Run(() => new SendCheatCodeCmd { Type = CheatCodeType.AddGem, Param1 = price }.Request());
        game.TapAndWait("ButtonProfile");
        // Counted after the gift of exactly one price, so the second change can be paid whatever
        // the player had before.
        int gems = game.Player.BaseComp.Gems;
        Rename("Rosie the Second");
        Assert.Equal(("Rosie the Second", gems, false), (game.Player.BaseComp.Name, game.Player.BaseComp.Gems, game.Shows<DialogChangeName>()));

        Rename("ロージー");
        Assert.Equal("Rosie the Second", game.Player.BaseComp.Name); // the player is asked first
        game.TapAndWait("ButtonOk");
        Assert.Equal(("ロージー", gems - price), (game.Player.BaseComp.Name, game.Player.BaseComp.Gems));
        Assert.Equal("ロージー", LabelOf<ProfileUI>("Name").Text);

        game.Step(.5);
        // Both kinds of gems are emptied, so that the next change cannot be paid and the dialog
        // about the lack must appear.
        game.Player.BaseComp.FreeGem = game.Player.BaseComp.PaidGem = 0;
        Rename("Mia");
        Assert.True(game.Shows<Game.Item.DialogLackGemConfirm>());
    }

    [Fact]
    public void A_reset_clears_the_account_on_the_server_and_on_this_device()
    {
        string firstName = game.Player.BaseComp.Name;
        // One trace is left on the device here and one on the server by the new name, so that the
        // end of the test can look for both.
        game.Run(() => PlayerManager.Instance.Remember(local => local.PlayedStories.Add("opening")));
        game.Send(new ChangeNameCmd { Name = "Rosie" });
        OpenOptions("AccountModule");
        game.TapAndWait("ButtonReset");
        game.TapAndWait("Label_reset_heroes/Check");
        game.TapAndWait("Label_reset_final/Check");
        game.TapAndWait("Root/ButtonReset");
        // Two ticks are not enough: the button leads to no restart until the box for the gems is
        // ticked too.
        Assert.False(game.Shows<DialogAppRestart>());

        game.TapAndWait("Label_reset_gems/Check");
        game.TapAndWait("Root/ButtonReset");
        game.Press("Escape"); // the restart cannot be avoided
        game.Step(.5);
        Assert.False(game.Shows<DialogAccountReset>());
        Restart();
        Assert.Equal(firstName, game.Player.BaseComp.Name);
        Assert.False(game.Player.BaseComp.HasFlag(PlayerFlagsType.IsFreeChangeNameUsed));
        Assert.DoesNotContain("opening", game.Run(() => LocalData.PlayedStories));
    }

    [Fact]
    public void A_name_that_could_not_be_sent_goes_out_when_the_server_is_back()
    {
        game.TapAndWait("ButtonProfile");
        game.StopServer();
        Rename("Rosie");
        // The box comes only after the request has failed, hence the long limit of 60.
        game.WaitFor<DialogYesNoOk>(60);
        game.StartServer();
        game.Step(.5);
        // Sends the same name again, without any new typing.
        game.TapAndWait("ButtonYes");
        game.WaitFor(() => !game.Shows<DialogChangeName>(), "The end of the dialog");
        Assert.Equal("Rosie", game.Player.BaseComp.Name);
    }

    [Fact]
    public void Another_language_counts_after_the_restart()
    {
        OpenOptions("LanguageModule");
        game.TapAndWait("LanguageJa");
        // Undo takes the choice back, so ButtonChange finds nothing to change and asks for no
        // restart.
        game.TapAndWait("ButtonUndo");
        game.TapAndWait("ButtonChange");
        Assert.False(game.Shows<DialogAppRestart>());

        game.TapAndWait("LanguageJa");
        game.TapAndWait("ButtonChange");
        // The new language is chosen but not yet in use while the box for the restart is open.
        Assert.Equal(AppLanguageType.En, game.Run(() => LanguageManager.Instance.CurrentLanguage));
        Restart();
        Assert.Equal(AppLanguageType.Ja, game.Run(() => OptionUtility.OptionLanguage));
        OpenOptions("SupportModule");
        Assert.Equal("設定", LabelOf<OptionMenu>("Bar/Title").Text);
        game.TapAndWait(Words.Help);
        // Four small Latin letters in a row would reveal English text: "gems" matches, "app" does
        // not.
        Assert.DoesNotMatch("[a-z]{4}", game.WaitFor<DialogWebView>().Node.FindChild("Paragraph")!.Find<Label>()!.Text);
    }

    /// <summary>
    /// Keeps only the latest name, so a sound has to be checked before the next tap replaces it.
    /// </summary>
    sealed class Sounds : ISoundEffects
    {
        public string Latest { get; private set; } = "";
        public void Play(string clipName) => Latest = clipName;
    }

    [Fact]
    public void A_section_closes_with_another_sound_and_the_log_names_the_page_of_help()
    {
        // A concurrent queue, so that lines logged on another thread cannot disturb the check.
        var lines = new ConcurrentQueue<string>();
        game.Host.Log.OnAddLog += line => lines.Enqueue(line.Text);
        var sounds = new Sounds();
        // Has to happen before the options open, or the sound of the opening section would be
        // missed.
        game.Run(() => ServiceLocator<ISoundEffects>.SetLocator(sounds));
        OpenOptions("SupportModule");
        Assert.Equal("ui_select_a", sounds.Latest);
        game.TapAndWait(Words.Help);
        // The colon after HELP is the full-width character and must stay so. Between its beginning
        // and its end the address is left open.
        Assert.Contains(lines, line => line.StartsWith("HELP：http") && line.EndsWith("/En/page_help_top.html"));
        // The section is still open behind the help, so this tap on its header closes it.
        game.TapAndWait("ButtonOk", "SupportModule/Header");
        Assert.Equal("ui_cancel", sounds.Latest);
    }

    [Fact]
    public void Sounds_are_set_in_steps_and_kept()
    {
        // Starts between two steps: one tap on plus leads from .3 to .5 and not to .55, so values
        // settle on quarters.
        game.Run(() => OptionUtility.OptionBgmVolume = .3f);
        OpenOptions("SoundModule");
        game.TapAndWait("Label_options_music/Amount/ButtonPlus");
        game.TapAndWait("Label_options_effects/Amount/ButtonMinus");
        game.TapAndWait("Label_options_voices/Amount/ButtonMinus");
        game.TapAndWait("SoundOnOff");
        game.Run(() =>
        {
            var sound = SoundManager.Instance;
            // Switching the sound off sets only the overall volume to 0, and the three others keep
            // their values. Quarters are exact as floats, so no tolerance is needed.
            Assert.Equal((.5f, .25f, .75f, 0f), (sound.BgmVolume, sound.SeVolume, sound.VoiceVolume, sound.Volume));
            Assert.Equal((.5f, .25f, .75f), (OptionUtility.OptionBgmVolume, OptionUtility.OptionSeVolume, OptionUtility.OptionVoiceVolume));
            Assert.False(OptionUtility.OptionVolumeOnOff);
        });
    }
}
