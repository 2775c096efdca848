namespace Orvane.Game.Regional.LiveOps.Tables;

public static class ActivityRows
{
    /// <summary>In the server's order; none until the table was fetched.</summary>
    public static IEnumerable<T> Rows<T>(this ActivityTable<T>? table) => table?.Data.Values ?? Enumerable.Empty<T>();
}
