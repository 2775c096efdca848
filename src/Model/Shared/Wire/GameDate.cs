namespace Orvane.Model.Shared.Wire;

/// <summary>How records hold their dates: in the server's time, without a zone, in whole seconds.</summary>
public static class GameDate
{
    /// <summary>Some records have this for "no date", others <c>default</c>. Day numbers count from here.</summary>
    public static readonly DateTime Origin = new(2016, 1, 6);

    public static DateTime Stored(DateTime date) => DateTime.SpecifyKind(WholeSeconds(date), DateTimeKind.Unspecified);

    /// <summary>Data may ask for more seconds than a date can hold: that is never.</summary>
    public static DateTime After(DateTime date, double seconds) =>
        seconds < (DateTime.MaxValue - date).TotalSeconds ? date.AddSeconds(seconds) : DateTime.MaxValue;

    internal static DateTime WholeSeconds(DateTime date) => date.AddTicks(-(date.Ticks % TimeSpan.TicksPerSecond));
}
