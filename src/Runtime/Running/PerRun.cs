namespace Orvane.Runtime;

/// <summary>A value that code reads as a static but that each running game has for itself.</summary>
public sealed class PerRun<T>(Func<T>? initial = null)
{
    internal int Slot { get; } = PerRunSlots.Next();

    public T Value
    {
        get => GameRun.Current.CellOf(this).Value;
        set => GameRun.Current.CellOf(this).Value = value;
    }

    internal T Initial() => initial == null ? default! : initial();

    internal sealed class Cell(Func<T> initial)
    {
        public T Value = initial();
    }
}

internal static class PerRunSlots
{
    private static int count = -1;

    public static int Next() => Interlocked.Increment(ref count);
}
