namespace Orvane.Model.Shared.Wire;

/// <summary>How records hold their dates: in the server's time, without a zone, in whole seconds.</summary>
public static class GameDate
{
    /// <summary>Stands for "no date" throughout the game; day numbers count from here.</summary>
    public static readonly DateTime Origin = new(2016, 1, 6);

    public static DateTime Stored(DateTime date) => DateTime.SpecifyKind(WholeSeconds(date), DateTimeKind.Unspecified);

    internal static DateTime WholeSeconds(DateTime date) => date.AddTicks(-(date.Ticks % TimeSpan.TicksPerSecond));
}
