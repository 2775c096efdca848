namespace Orvane.Runtime;

/// <summary>The motions of one kind of object, shared by all templates that name the set.</summary>
public sealed record MotionSet(string Name, IReadOnlyList<Motion> Motions)
{
    public Motion? Find(string flag)
    {
        foreach (Motion motion in Motions)
            if (motion.Flag == flag) return motion;
        return null;
    }
}
