/*
 * Puts the yes/no and OK message boxes behind an interface, so that callers need not call the
 * manager's methods themselves. DialogService holds no state and forwards each call to the manager
 * it is given.
 */
namespace Tavix.Dialog;

/// <summary>Opens the standard message boxes. Labels are text ids; an empty one keeps the default label.</summary>
public interface IDialogService
{
    void CreateYesNoDialog(DialogManager manager, string title, string content, Action? yesAction, Action? noAction, string yesText = "", string noText = "");

    void CreateOkDialog(DialogManager manager, string title, string content, Action? okAction, bool enableBg = false, string okText = "");
}

public sealed class DialogService : IDialogService
{
    /// <summary>
    /// The default values belong to the interface, so a call through a variable of type
    /// DialogService must pass every argument.
    /// </summary>
    public void CreateYesNoDialog(DialogManager manager, string title, string content, Action? yesAction, Action? noAction, string yesText, string noText) =>
        manager.CreateYesNoDialog(title, content, yesAction, noAction, yesText, noText);

    public void CreateOkDialog(DialogManager manager, string title, string content, Action? okAction, bool enableBg, string okText) =>
        manager.CreateOkDialog(title, content, okAction, enableBg, okText);
}
