namespace Orvane.Game.Battle.Crew.Missiles;

/// <summary>Marks the picture of a missile that can be used again.</summary>
public sealed class MissilePoolEntity : Component, MemoryPoolObject
{
    public bool InUse { get; set; }

    /// <summary>The battle frame in which it was given back; 0 for never.</summary>
    public int lastUseFrame { get; set; }

    public bool CanReuse => Pending.Noted(!InUse);
}
