namespace Orvane.Game.Engine.Media.Animations;

/// <summary>Marks what a pool hands out again and again.</summary>
public interface MemoryPoolObject
{
    bool InUse { get; set; }

    /// <summary>Not in use, and long enough out of it.</summary>
    bool CanReuse { get; }
}
