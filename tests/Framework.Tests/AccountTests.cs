/*
 * Plays the option menu, the account dialogs and the stamina counter, and checks both what they
 * show and what they store. The constructor starts the game in English and waits for its
 * SceneController, through which the tests open dialogs and menus. The game's services and
 * singletons are fetched inside game.Run. Tests then tap buttons by name and look for running
 * components to see which dialogs are open.
 */
using Game.Account;
using Game.Gallery;
using Game.Home;
using Game.Option;
using Msg;
using Tavix;
using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Language;
using Tavix.Scene;
using Tavix.Sound;
using Tavix.Utility;

namespace Framework.Tests;

/// <summary>The options and the dialogs about the player's account, for a player without a server.</summary>
public sealed class AccountTests : IDisposable
{
    readonly FontStack fonts = Game.Start.LoadFonts();
    readonly HeadlessGame game;
    readonly SceneController scene;

    public AccountTests()
    {
        game = Gallery.Begin(fonts, AppLanguageType.En);
        scene = game.WaitFor<SceneController>();
    }

    /// <summary>
    /// Looked up again at each use, so it gives the player's data as they are after the latest
    /// step.
    /// </summary>
    PlayerData Player => game.Run(() => ServiceLocator<IAccount>.Instance!.Player.Base);

    bool IsOpen<T>() where T : Component => game.Host.Root.FindRunning<T>() is not null;

    /// <summary>
    /// The half second lets a dialog open or close before the next tap or check.
    /// </summary>
    void Tap(string name)
    {
        game.Tap(name);
        game.Step(.5);
    }

    /// <summary>
    /// The second and third names mark the limit: 16 characters are accepted and 17 are too long.
    /// </summary>
    [Theory]
    [InlineData("Rosie the Great", "")]
    [InlineData("Rosie the Second", "")]
    [InlineData("Rosie the Seconds", "This name is too long.")]
    [InlineData("Lina the Brave", "That is your name already.")]
    [InlineData("   ", "")]
    [InlineData("so rude", "Please leave out the red word.")]
    public void A_name_is_changed_only_if_nothing_is_wrong_with_it(string name, string refusal)
    {
        // An empty refusal is not enough: a name of spaces shows no message, yet it must not be
        // accepted either.
        bool isGood = refusal == "" && name.Trim() != "";
        string? heard = null;
        var dialog = game.Run(() => scene.GetDialogManager().CreateDialog<DialogChangeName>(d => d.Setup(n => heard = n)));
        game.Run(() => dialog.Node.Find<InputField>()!.Text = name);
        game.Step(.5);
        Assert.Equal(refusal, dialog.Node.Find("Root/Refusal")!.Get<Label>()!.Text);
        Tap("ButtonYes");
        Assert.Equal(isGood, IsOpen<DialogYesNoOk>()); // the free change is used up
        if (!isGood) return;
        // This confirms the question that the first tap opened. Only then does the handler hear
        // the name, the player get it and the naming dialog close.
        Tap("ButtonYes");
        Assert.Equal((name, name, false), (heard, Player.Name, IsOpen<DialogChangeName>()));
    }

    [Fact]
    public void The_account_is_reset_when_everything_was_agreed_to()
    {
        game.Run(() => scene.GetDialogManager().CreateDialog<DialogAccountReset>());
        game.Step(.5);
        string[] checks = ["Label_reset_heroes/Check", "Label_reset_gems/Check", "Label_reset_final/Check"];
        foreach (string check in checks) Tap(check);
        // A second tap takes the tick away again, so with two of three ticks the reset button must
        // do nothing.
        Tap(checks[1]);
        Tap("ButtonReset");
        Assert.False(IsOpen<DialogAppRestart>());
        Tap(checks[1]);
        Tap("ButtonReset");
        Assert.Equal((true, false), (IsOpen<DialogAppRestart>(), IsOpen<DialogAccountReset>()));
        // The restart can't be dismissed: Escape must leave its dialog open.
        game.Press("Escape");
        game.Step(.5);
        Assert.True(IsOpen<DialogAppRestart>());
    }

    void OpenOptions(string section)
    {
        game.Run(() => scene.MenuUIManager.CreateMenuUi<OptionMenu>());
        game.Step(.5);
        // Each section's controls are reached through its header, so it is tapped before anything
        // inside it.
        Tap(section + "/Header");
    }

    [Fact]
    public void Another_language_counts_after_the_restart()
    {
        AppLanguageType Language() => game.Run(() => LanguageManager.Instance.CurrentLanguage);
        OpenOptions("LanguageModule");
        Tap("LanguageJa");
        // Undo takes the choice back, so there is nothing to change and no restart is offered.
        Tap("ButtonUndo");
        Tap("ButtonChange");
        Assert.False(IsOpen<DialogAppRestart>());
        Tap("LanguageJa");
        Tap("ButtonChange");
        // The dialog is open by now, but the language must stay English until the restart is
        // confirmed.
        Assert.Equal(AppLanguageType.En, Language());

        // An empty scene under the boot scene's name gives the restart somewhere to go.
        game.Run(() => game.Host.Scenes.Add(SceneType.BootScene.Name, _ => { }));
        Tap("ButtonOk");
        Assert.Equal((AppLanguageType.Ja, true), (Language(), game.Run(() => TransitionManager.Instance.IsLoadingScene)));
        Assert.Equal(AppLanguageType.Ja, game.Run(() => OptionUtility.OptionLanguage));
    }

    [Fact]
    public void Sounds_are_set_in_steps_and_kept()
    {
        game.Run(() => OptionUtility.OptionBgmVolume = .3f);
        OpenOptions("SoundModule");
        Tap("Label_options_music/Amount/ButtonPlus");
        // Switching the sound off sets the overall volume to 0 but leaves the music's own level at
        // .5, one step up from .3.
        Tap("SoundOnOff");
        game.Run(() => Assert.Equal((.5f, .5f, 0f, false), (OptionUtility.OptionBgmVolume, SoundManager.Instance.BgmVolume, SoundManager.Instance.Volume, OptionUtility.OptionVolumeOnOff)));
    }

    /// <summary>
    /// The cases are stamina below the maximum, exactly full, and far above it.
    /// </summary>
    [Theory]
    [InlineData(2)]
    [InlineData(0)]
    [InlineData(-1000)]
    public void Stamina_says_when_all_of_it_is_back(int missing)
    {
        var player = game.Run(() => ServiceLocator<IAccount>.Instance!.Player);
        int most = player.Quest.MaxQuestStamina;
        // A fixed clock, also used as the time of the last update, makes the remaining time
        // predictable.
        player.Clock.Set(1_000_000);
        (player.Base.QuestStamina, player.Base.QuestStaminaUpdateTime) = (most - missing, player.Clock.Now);
        var counter = game.Run(() => game.Host.Root.Add("Stamina").FromTop(0, 0, 300, 100).Add<Resource>());
        game.Step();
        // A surplus is shown in green and stops at 999, so 1000 too many reads +999. Otherwise the
        // plain amount is shown.
        string text = missing < 0 ? $"<color=#00ff00>+999</color>/{most}" : $"{most - missing}/{most}";
        // With 2 missing, this is two recovery times less one. Nothing is shown when none is
        // missing.
        string time = missing > 0 ? CommonFunc.FormatStaminaTimeStr(missing * player.SystemConst.QuestStaminaRecoveryTime - 1) : "";
        Assert.Equal((text, time), (counter.Node.Find("Counter/Num")!.Get<Label>()!.Text, counter.Node.Find("Time")!.Get<Label>()!.Text));
    }

    public void Dispose()
    {
        game.Dispose();
        fonts.Dispose();
    }
}
