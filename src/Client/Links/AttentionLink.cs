using Game.Home;
using static Game.Parameter.JumpParameter;

namespace Game.Links;

/// <summary>The command "attention": it points the arrow at a control, and so ends its chain.</summary>
public static class AttentionLink
{
    /// <summary>How many seconds it waits for a target, which its screen may only be about to show.</summary>
    public const double Patience = 2;

    static JumpParameter Jump => ParameterManager.Instance.JumpParameter;

    internal static void Show(Command command) => RoutineRunner.StartProcess(Point(command));

    /// <summary>What has this name or path and could be pressed now: nothing that is hidden, closing, or below a menu or dialog.</summary>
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
            // At a first visit the screen's guide is read first.
            if (SceneController.Top.GetDialogManager().GetDialog<DialogImageTutorial>() is null) waited += GameHost.Current.Time.Passed.TotalSeconds;
        }
        if (target == null) GameHost.Current.Log.Warn($"The arrow finds nothing to point at for {command}.");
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
        // A building that is being worked on offers to hurry in place of its upgrade.
        return Find(name, Jump.AttentionRoot) ?? Find(name) ?? (name == TargetNames.ButtonUpgrade ? Find(TargetNames.ButtonSkip, Jump.AttentionRoot) : null);
    }
}
