using Game.Home;
using static Game.Parameter.JumpParameter;

namespace Game.Links;

/// <summary>The command "attention". It points the arrow at a control, and thereby ends its chain.</summary>
public static class AttentionLink
{
    /// <summary>Seconds to wait for a target, since its screen may still be opening.</summary>
    public const double Patience = 2;

    static JumpParameter Jump => ParameterManager.Instance.JumpParameter;

    internal static void Show(Command command) => RoutineRunner.StartProcess(Point(command));

    /// <summary>
    /// Finds a node by its name or path if it could be pressed now. Nodes that are hidden, closing, or below a menu or dialog are ignored.
    /// </summary>
    public static Node? Find(string path, Node? root = null) => (root ?? GameHost.Current.Root).FindActive(path, IsShown);

    public static AttentionDirection ParseDirection(string name) =>
        Enum.GetNames<AttentionDirection>().Contains(name) ? Enum.Parse<AttentionDirection>(name) : AttentionDirection.Up;

    static bool IsShown(Node node)
    {
        var scene = SceneController.Top;
        var front = scene.GetDialogManager().Dialogs.LastOrDefault(dialog => dialog is not DialogLoading)?.Node ?? scene.MenuUIManager.GetTopMenu()?.Node;
        return node is { IsActiveInTree: true, IsInteractableInTree: true } && node.IsWithin(front ?? scene.Node);
    }

    static IEnumerator<Wait> Point(Command command)
    {
        object chain = Jump.Chain;
        Node? target;
        for (double waited = 0; (target = FindTarget(command.Param1)) == null && waited < Patience;)
        {
            yield return Wait.Frame;
            if (chain != Jump.Chain) yield break;
            // At the first visit, the player reads the screen's guide first, which does not count as waiting.
            if (SceneController.Top.GetDialogManager().GetDialog<DialogImageTutorial>() is null) waited += GameHost.Current.Time.Delta.TotalSeconds;
        }
        if (target == null) GameHost.Current.Log.Warn($"There is no control for {command}.");
        else
        {
            var arrow = Attention.Create(target, Jump.Direction ?? ParseDirection(command.Param3));
            if (command.Param2 == "forced" || ParameterManager.Instance.TutorialParameter.Record != null) arrow.Forced(target);
            Jump.Arrow = arrow;
        }
        Jump.ClearAttention();
    }

    static Node? FindTarget(string name)
    {
        if (name == "") return Jump.AttentionTarget is { } registered && IsShown(registered) ? registered : null;
        // While there is building work, the ring has a button to speed it up instead of the one for the upgrade.
        return Find(name, Jump.AttentionRoot) ?? Find(name) ?? (name == TargetNames.ButtonUpgrade ? Find(TargetNames.ButtonSkip, Jump.AttentionRoot) : null);
    }
}
