namespace Art;

/// <summary>An animation between key poses. Their times run from 0 at the start to 1 at the end.</summary>
public sealed record Clip(float Seconds, bool Loops, params (float At, Pose Pose)[] Keys)
{
    /// <summary>Returns the pose at a time, for pictures of a moving figure.</summary>
    public Pose At(float seconds)
    {
        float time = seconds / Seconds;
        time = Loops ? time - MathF.Floor(time) : Math.Clamp(time, 0, 1);
        int next = 1;
        while (next < Keys.Length - 1 && Keys[next].At < time) next++;
        var (from, to) = (Keys[next - 1], Keys[next]);
        float way = (time - from.At) / (to.At - from.At);
        return Blend(from.Pose, to.Pose, way * way * (3 - 2 * way));
    }

    static Pose Blend(Pose from, Pose to, float way)
    {
        var pose = new Pose { Face = way < .5f ? from.Face : to.Face };
        foreach (string joint in from.Keys.Union(to.Keys))
        {
            Turn first = from.GetValueOrDefault(joint), second = to.GetValueOrDefault(joint);
            pose[joint] = new(Between(first.Angle, second.Angle), Between(first.Dx, second.Dx), Between(first.Dy, second.Dy));
        }
        return pose;

        float Between(float first, float second) => first + (second - first) * way;
    }
}
