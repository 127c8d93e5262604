using System.Text.RegularExpressions;

namespace Game.Parameter;

/// <summary>The direction of the arrow. With Up, it is below its target.</summary>
public enum AttentionDirection { Up, UpLeft, Left, DownLeft, Down, DownRight, Right, UpRight }

/// <summary>Runs links such as "[menu:closeall][wall]". Each command decides when the next one runs, so a chain can wait for a screen.</summary>
public sealed partial class JumpParameter
{
    public sealed record Command(string Name, string Param1, string Param2, string Param3);

    readonly Dictionary<string, Action<Command>> handlers = [];
    Queue<Command> commands = [];

    /// <summary>The target of the next "attention" command, unless the command names one.</summary>
    public Node? AttentionTarget { get => field.Alive; private set; }
    /// <summary>The node in which the next "attention" command first searches for its target.</summary>
    public Node? AttentionRoot { get => field.Alive; private set; }
    public AttentionDirection? Direction { get; private set; }

    /// <summary>The arrow of the last "attention" command. It disappears when another chain begins.</summary>
    public IAttention? Arrow { get; set; }

    public Command? NextCommand => commands.TryPeek(out var next) ? next : null;

    /// <summary>Identifies the running chain. A command that takes time can compare it to find out whether its chain is still running.</summary>
    public object Chain => commands;

    public void Register(string name, Action<Command> handler) => handlers.Add(name, handler);

    /// <summary>Starts a chain, which replaces the running one.</summary>
    public void Exec(string text)
    {
        Arrow?.Close();
        Arrow = null;
        commands = new(Bracket.Matches(text).Select(match => match.Groups)
            .Select(parts => new Command(parts[1].Value, parts[2].Value, parts[3].Value, parts[4].Value)));
        Resume();
    }

    /// <summary>Runs the next command, if there is one. A command with a mistake is logged, and ends its chain.</summary>
    public void Resume()
    {
        if (!commands.TryDequeue(out var command)) return;
        try
        {
            (handlers.GetValueOrDefault(command.Name) ?? throw new FormatException("there is no such command"))(command);
        }
        catch (FormatException fault)
        {
            commands.Clear();
            GameHost.Current.Log.Error($"The link's {command}", fault.Message);
        }
    }

    /// <summary>Returns an action that resumes the running chain. It does nothing if another chain has replaced that one.</summary>
    public Action ResumeLater()
    {
        object chain = Chain;
        return () =>
        {
            if (chain == Chain) Resume();
        };
    }

    /// <summary>Ends the chain, removes its arrow, and clears the target that was set for it.</summary>
    public void Reset()
    {
        Exec("");
        ClearAttention();
    }

    public void SetAttentionTarget(Node target, AttentionDirection? direction = null)
    {
        AttentionTarget = target;
        Direction = direction;
        GameHost.Current.Log.Debug("SetAttentionTarget:" + target.Name);
    }

    public void SetAttentionRoot(Node root)
    {
        AttentionRoot = root;
        GameHost.Current.Log.Debug("SetAttentionRoot:" + root.Name);
    }

    public void ClearAttention()
    {
        AttentionTarget = AttentionRoot = null;
        Direction = null;
    }

    [GeneratedRegex(@"\[(\w+):?(\w*):?(\w*):?(\w*)\]")] private static partial Regex Bracket { get; }
}
