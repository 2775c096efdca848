namespace Orvane.Game.Engine.Shared;

/// <summary>How much of a bar is full. Of nothing there is nothing; whatever has no measure fills it.</summary>
public static class Ratio
{
    public static float Of(double part, double whole) => whole > 0 ? (float)Math.Clamp(part / whole, 0, 1) : part > 0 ? 1 : 0;
}
