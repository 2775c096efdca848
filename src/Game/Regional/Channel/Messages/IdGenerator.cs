namespace Orvane.Game.Regional.Channel.Messages;

/// <summary>
/// Numbers the messages of a player: the end of their id, the second, and one digit. More than ten in a second borrow
/// from the next one, so that the numbers grow.
/// </summary>
public sealed class IdGenerator
{
    private const int PerSecond = 10, IdEnd = 100_000_000;
    private const long UserPlace = 100_000_000_000;

    /// <summary>More doesn't fit into a number.</summary>
    private const int LargestUser = (int)(long.MaxValue / UserPlace);

    private long last;

    /// <summary>0 without a player.</summary>
    public long Generate(int userId, DateTimeOffset now)
    {
        if (userId < 1) return 0;
        last = Math.Max(last + 1, now.ToUnixTimeSeconds() * PerSecond);
        return userId % IdEnd % LargestUser * UserPlace + last;
    }
}
