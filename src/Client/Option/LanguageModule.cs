/*
 * Offers four languages, of which one is marked. The marked one is in curLanguage, the one in use
 * is Current, and the undo and change buttons take their enabled roles only while the two differ.
 * Mark keeps the field, the choices and both buttons in step, so a change of the mark has to go
 * through it. Nothing is stored until SwitchLanguage runs, which is handed to the restart dialog.
 */
using Game.UI;
using Tavix.Language;

namespace Game.Option;

/// <summary>The language of the game. A new choice is only marked at first, and applies after a restart.</summary>
public sealed class LanguageModule : OptionModuleBase
{
    readonly Dictionary<AppLanguageType, Choice> langBtnDict = [];
    GelButton backBtn = null!, changeBtn = null!;
    AppLanguageType curLanguage;

    protected override string TitleId => "Label_options_language";
    protected override Symbol Symbol => Symbols.World;
    protected override float BodyHeight => 236;

    static AppLanguageType Current => LanguageManager.Instance.CurrentLanguage;

    bool IsOtherMarked => curLanguage != Current;

    protected override void Build()
    {
        base.Build();
        // Each in its own language, so that all players can find theirs.
        AddLanguage(AppLanguageType.En, "English");
        AddLanguage(AppLanguageType.Ja, "日本語");
        AddLanguage(AppLanguageType.ZhHans, "简体中文");
        AddLanguage(AppLanguageType.ZhHant, "繁體中文");
        backBtn = AddButton("ButtonUndo", Role.Disabled, "Label_options_undo", 260, 138, 220);
        changeBtn = AddButton("ButtonChange", Role.Disabled, "Label_options_change", 496, 138, 220);
    }

    void AddLanguage(AppLanguageType language, string name)
    {
        // The count is read before this button is added, so it is the button's own place: 0 to 3
        // give 26, 261, 496 and 731.
        var button = Body.Add("Language" + language).FromTop(LeftColumn + langBtnDict.Count * 235, 23, 219, Look.Touch).Add<Choice>();
        button.Text = name;
        langBtnDict.Add(language, button);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var (language, button) in langBtnDict) button.OnClickExt(() => Mark(language), UiSound.Select);
        backBtn.OnClickExt(() => Mark(Current), UiSound.Error);
        changeBtn.OnClickExt(OnChangeBtnClicked);
        // Gives curLanguage its first real value, and the choices and buttons their first state.
        Mark(Current);
    }

    void Mark(AppLanguageType language)
    {
        curLanguage = language;
        foreach (var (other, button) in langBtnDict) button.IsMarked = other == language;
        backBtn.Role = IsOtherMarked ? Role.Secondary : Role.Disabled;
        changeBtn.Role = IsOtherMarked ? Role.Primary : Role.Disabled;
    }

    /// <summary>
    /// Tests the mark itself, whatever the button's role: while the current language is marked, a
    /// click plays the error sound and opens no dialog.
    /// </summary>
    void OnChangeBtnClicked()
    {
        SoundEffects.Play(IsOtherMarked ? UiSound.Select : UiSound.Error);
        if (IsOtherMarked) Dialogs.CreateDialog<DialogAppRestart>(dialog => dialog.Set(Localize(Words.LanguageNeedsRestart), SwitchLanguage));
    }

    /// <summary>
    /// Uses the language that is marked when this is called, not when the dialog was opened.
    /// </summary>
    void SwitchLanguage()
    {
        OptionUtility.OptionLanguage = curLanguage;
        LanguageManager.Instance.Switch(curLanguage);
    }
}
