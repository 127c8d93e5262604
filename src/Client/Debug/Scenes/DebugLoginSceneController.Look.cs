/*
 * Builds the log-in form as three cards, for the server, the ids and the flags, with the main
 * button after them. OnReady then fills the controls from stored values and the configs and
 * listens to their changes, so they must all exist by then.
 */
using Game.UI;

namespace Game.Debug;

partial class DebugLoginSceneController
{
    const float AddressHeight = 60;

    Picker dropdownLanguage = null!, dropdownServer = null!, dropdownRandomRule = null!;
    Label serverAddress = null!;
    InputField inputZovId = null!, inputDeviceId = null!, tutorialFlag = null!;
    Switch togglePresentation = null!, toggleShowLoginPopup = null!, toggleTutorialTrigger = null!, togglePlayScenario = null!;
    GelButton btnLogin = null!;

    protected override void Build()
    {
        base.Build();
        AddCard(rows: 3, more: AddressHeight);
        dropdownLanguage = AddControl<Picker>("Language", "Language");
        dropdownServer = AddControl<Picker>("Server", "Server");
        serverAddress = AddPart("Address", AddressHeight).AddLabel(Styles.SoftSmall.Right());
        dropdownRandomRule = AddControl<Picker>("RandomRule", "Random rule");

        AddCard(rows: 3);
        inputZovId = AddInput("ZovId", "Account id", "This device's account");
        inputDeviceId = AddInput("DeviceId", "Device id", "This device");
        // Unlike the two ids above, this number is neither stored nor applied while editing:
        // OnClick reads it, and leaves TutorialFlag alone if the field holds no number.
        tutorialFlag = AddInput("TutorialFlag", "Tutorial id", "Above the last step: skip it all");

        AddCard(rows: 4);
        togglePresentation = AddSwitch("Presentation", "Presentation: no badges on areas");
        toggleShowLoginPopup = AddSwitch("ShowLoginPopup", "Pop-ups at every log-in");
        toggleTutorialTrigger = AddSwitch("ShowTriggerTutorial", "Guides at every visit");
        togglePlayScenario = AddSwitch("AlwaysPlayScenario", "Stories though already seen");
        btnLogin = AddMainButton("ButtonLogin", "Log in");
    }

    InputField AddInput(string name, string heading, string placeholder)
    {
        var input = AddRow(heading).Add(name).FromTop(ControlLeft, 0, ControlWidth, Look.Touch).AddNumberField();
        input.Placeholder = placeholder;
        return input;
    }

    /// <summary>
    /// A host takes precedence, so even the Develop server shows HOST:PORT once it has one. Without
    /// a host, Develop gets its own text, and any other server gets the hint on how to set one.
    /// </summary>
    void ShowServer(ServerSettings server) => serverAddress.Text =
        server.ServerHost != "" ? $"{server.ServerHost}:{server.ServerPort}"
        : server == Manager.Servers.Develop ? "The game's own server"
        : "None yet: start the game with --server HOST:PORT";
}
