using System.Text.RegularExpressions;

namespace Game.Parameter;

/// <summary>Where the arrow points: with Up it stands below its target.</summary>
public enum AttentionDirection { Up, UpLeft, Left, DownLeft, Down, DownRight, Right, UpRight }

/// <summary>Runs links such as "[menu:closeall][wall]". Each command decides when the next one runs, so a chain can wait for a screen.</summary>
public sealed partial class JumpParameter
{
    public sealed record Command(string Name, string Param1, string Param2, string Param3);

    readonly Dictionary<string, Action<Command>> handlers = [];
    Queue<Command> commands = [];

    /// <summary>What the next "attention" points at unless it names something.</summary>
    public Node? AttentionTarget { get => field.Alive; private set; }
    /// <summary>Where the next "attention" looks first for the name that it is given.</summary>
    public Node? AttentionRoot { get => field.Alive; private set; }
    public AttentionDirection? Direction { get; private set; }

    /// <summary>The arrow of the last "attention". It goes when another chain begins.</summary>
    public IAttention? Arrow { get; set; }

    public Command? NextCommand => commands.TryPeek(out var next) ? next : null;

    /// <summary>Stands for the running chain, so that a command which takes time can tell whether its chain still runs.</summary>
    public object Chain => commands;

    public void Register(string name, Action<Command> handler) => handlers.Add(name, handler);

    /// <summary>Begins a chain in place of the running one.</summary>
    public void Exec(string text)
    {
        Arrow?.Close();
        Arrow = null;
        commands = new(Bracket.Matches(text).Select(match => match.Groups)
            .Select(parts => new Command(parts[1].Value, parts[2].Value, parts[3].Value, parts[4].Value)));
        Resume();
    }

    /// <summary>Runs the next command, if there is one. A command that is written wrongly is logged, and ends its chain.</summary>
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

    /// <summary>An action that resumes the running chain, and does nothing once another has taken its place.</summary>
    public Action ResumeLater()
    {
        object chain = Chain;
        return () =>
        {
            if (chain == Chain) Resume();
        };
    }

    /// <summary>Ends the chain with its arrow, and forgets what was registered for it.</summary>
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
