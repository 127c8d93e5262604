using Game.Option;
using Game.Settings;
using Game.UI;
using Tavix.Language;
using Tavix.Storage;

namespace Game.Debug;

/// <summary>Lets a developer choose the language, the server, the flags and the player's id. The title then logs in with these settings.</summary>
public sealed partial class DebugLoginSceneController : ToolScene
{
    const string ServerKey = "DEBUG_SERVER", RandomRuleKey = "RANDOM_RULE", ZovIdKey = "DEBUG_ZOV_ID", DeviceIdKey = "DEBUG_DEVICE_ID";
    const int RandomRules = 8;

    public override SceneType CurrScene => SceneType.DebugLoginScene;
    protected override string Title => "Log-in";

    /// <summary>Back leads to the title, because the garden may belong to another player or server by now.</summary>
    protected override SceneType ReturnScene => SceneType.TitleScene;

    static PlayerManager Manager => PlayerManager.Instance;

    protected override void OnReady()
    {
        dropdownLanguage.OfferLanguages();
        dropdownLanguage.Changes.Listen(this, _ => OnLanguageChange());

        var servers = Manager.Servers.All;
        Offer(dropdownServer, servers.Select(server => server.Name), ServerKey, unstored: Array.IndexOf(servers, Manager.ServerSettings));
        dropdownServer.Changes.Listen(this, _ => OnServerChange());
        OnServerChange();
        Offer(dropdownRandomRule, Enumerable.Range(0, RandomRules).Select(rule => $"{rule}"), RandomRuleKey, unstored: 0);

        var flags = Configs.Instance;
        Bind(togglePresentation, flags.PresentationFlag, isOn => flags.PresentationFlag = isOn);
        Bind(toggleShowLoginPopup, flags.ShowLoginPopup, isOn => flags.ShowLoginPopup = isOn);
        Bind(toggleTutorialTrigger, flags.ShowTriggerTutorial, isOn => flags.ShowTriggerTutorial = isOn);
        Bind(togglePlayScenario, flags.AlwaysPlayScenario, isOn => flags.AlwaysPlayScenario = isOn);

        Bind(inputZovId, ZovIdKey, id => Manager.LoginInfo.ZovId = id);
        Bind(inputDeviceId, DeviceIdKey, id => Manager.LoginInfo.DeviceId = id);
        btnLogin.OnClickExt(OnClick, UiSound.Confirm);
    }

    void Offer(DropDown dropdown, IEnumerable<string> options, string key, int unstored)
    {
        dropdown.Options = [.. options];
        dropdown.Selected = PlayerStorage.GetInt(key, unstored);
        dropdown.Changes.Listen(this, index =>
        {
            PlayerStorage.SetInt(key, index);
            PlayerStorage.Save();
        });
    }

    void Bind(Toggle toggle, bool isOn, Action<bool> set)
    {
        toggle.SetSilently(isOn);
        toggle.Changes.Listen(this, _ =>
        {
            SoundEffects.Play(UiSound.Select);
            set(toggle.IsOn);
        });
    }

    /// <summary>
    /// Connects an input to a stored number. An empty text removes the number. A text that is not a number is stored, but has no effect.
    /// </summary>
    void Bind(InputField input, string key, Action<int> setId)
    {
        input.Text = PlayerStorage.GetString(key);
        input.EndEdits.Listen(this, _ => OnEdited());
        OnEdited();

        void OnEdited()
        {
            PlayerStorage.SetString(key, input.Text);
            if (input.Text == "") setId(0);
            else if (input.Number is { } id) setId(id);
        }
    }

    void OnLanguageChange()
    {
        OptionUtility.OptionLanguage = dropdownLanguage.Language;
        LanguageManager.Instance.Switch(dropdownLanguage.Language);
    }

    void OnServerChange() => ShowServer(Manager.ServerSettings = Manager.Servers.All[dropdownServer.Selected]);

    void OnClick()
    {
        if (tutorialFlag.Number is { } id) Manager.LoginInfo.TutorialFlag = id;
        PlayerStorage.Save();
        Leave();
    }
}
