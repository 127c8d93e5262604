using System.Text.RegularExpressions;

namespace Game.Parameter;

/// <summary>Where the arrow points: with Up it stands below its target.</summary>
public enum AttentionDirection { Up, UpLeft, Left, DownLeft, Down, DownRight, Right, UpRight }

/// <summary>Runs links such as "[menu:closeall][wall]". Each command decides when the next one runs, so a chain can wait for a screen.</summary>
public sealed partial class JumpParameter
{
    public sealed record Command(string Name, string Param1, string Param2, string Param3);

    readonly Queue<Command> commands = [];
    readonly Dictionary<string, Action<Command>> handlers = [];

    /// <summary>What the next "attention" points at unless it names something.</summary>
    public Node? AttentionTarget { get => field.Alive; private set; }
    /// <summary>Where the next "attention" looks first for the name that it is given.</summary>
    public Node? AttentionRoot { get => field.Alive; private set; }
    public AttentionDirection? Direction { get; private set; }

    public void Register(string name, Action<Command> handler) => handlers.Add(name, handler);

    /// <summary>Begins a chain in place of the running one.</summary>
    public void Exec(string text)
    {
        commands.Clear();
        foreach (var parts in Bracket.Matches(text).Select(match => match.Groups))
            commands.Enqueue(new(parts[1].Value, parts[2].Value, parts[3].Value, parts[4].Value));
        Resume();
    }

    /// <summary>Runs the next command, if there is one.</summary>
    public void Resume()
    {
        if (!commands.TryDequeue(out var command)) return;
        if (handlers.TryGetValue(command.Name, out var handler)) handler(command);
        else GameHost.Current.Log.Warn($"No link command is called \"{command.Name}\".");
    }

    /// <summary>Forgets the rest of the chain, and what was registered for it.</summary>
    public void Reset()
    {
        commands.Clear();
        AttentionTarget = AttentionRoot = null;
        Direction = null;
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

    [GeneratedRegex(@"\[(\w+):?(\w*):?(\w*):?(\w*)\]")] private static partial Regex Bracket { get; }
}
