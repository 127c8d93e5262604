namespace Game.Parameter;

public enum MissionTab { Garden, Daily }

public sealed class MissionParameter
{
    public MissionTab? Tab { get; set; }
}
