using SkiaSharp;
using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Language;
using Tavix.Widgets;
using static Tavix.Language.StringLocalization;
using AppLanguageType = Msg.AppLanguageType;

namespace Game.Option;

/// <summary>The language of the game. Another one is only marked at first; it counts after a restart.</summary>
public sealed class LanguageModule : OptionModuleBase
{
    /// <summary>Each in its own language, so that everybody finds his.</summary>
    static readonly (AppLanguageType Language, string Name)[] Names =
        [(AppLanguageType.En, "English"), (AppLanguageType.Ja, "日本語"), (AppLanguageType.ZhHans, "简体中文"), (AppLanguageType.ZhHant, "繁體中文")];

    readonly Dictionary<AppLanguageType, Choice> langBtnDict = [];
    GelButton backBtn = null!, changeBtn = null!;
    AppLanguageType curLanguage;

    protected override string TitleId => "Label_options_language";
    protected override Symbol Symbol => Symbols.World;
    protected override float BodyHeight => 236;

    static AppLanguageType Current => LanguageManager.Instance.CurrentLanguage;

    protected override void Build()
    {
        base.Build();
        foreach (var (i, (language, name)) in Names.Index())
        {
            langBtnDict[language] = Body.Add("Language" + language).FromTop(26 + i * 233, 26, 217, 90).Add<Choice>();
            langBtnDict[language].Text = name;
        }
        backBtn = AddButton("ButtonUndo", Role.Disabled, "Label_options_undo", 260, 138, 220);
        changeBtn = AddButton("ButtonChange", Role.Disabled, "Label_options_change", 496, 138, 220);
        Mark(Current);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var (language, button) in langBtnDict) button.OnClickExt(() => Mark(language), "ui_select_a");
        backBtn.OnClickExt(() => Mark(Current), "ui_error");
        changeBtn.OnClickExt(Change, "ui_select_a");
    }

    void Mark(AppLanguageType language)
    {
        curLanguage = language;
        foreach (var (other, button) in langBtnDict) button.IsMarked = other == language;
        (backBtn.Interactable, changeBtn.Interactable) = (language != Current, language != Current);
        (backBtn.Role, changeBtn.Role) = language != Current ? (Role.Secondary, Role.Primary) : (Role.Disabled, Role.Disabled);
    }

    void Change() => Dialogs.CreateDialog<DialogAppRestart>(dialog => dialog.Set(Localize("Option_text_38"), () =>
    {
        OptionUtility.OptionLanguage = curLanguage;
        LanguageManager.Instance.Switch(curLanguage);
    }));

    sealed class Choice : PressArea
    {
        static readonly TextStyle On = new(33, Look.Dark), Off = new(33, Look.Soft);

        Sketch ground = null!;
        Label label = null!;

        public string Text { set => label.Text = value; }
        public bool IsMarked { set => (ground.Drawing, label.Style) = (new Row(value), value ? On : Off); }

        protected override void Build()
        {
            ground = Node.Add<Sketch>();
            label = Node.Add("Label").FromTop(12, 0, Node.Size.X - 24, Node.Size.Y).Add<Label>();
        }
    }
}
