namespace Orvane.Game.Visuals.Core;

/// <summary>Marks what a pool hands out again and again.</summary>
public interface MemoryPoolObject;
