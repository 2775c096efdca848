using System.Globalization;

namespace Orvane.Model.Rules.Requests;

/// <summary>
/// The names of what players listen to. What concerns one player or one fleet alone is heard only with the server's permission.
/// </summary>
public static class ChannelNames
{
    public const string User = "private-user-", Fleet = "alliance-", Battle = "battle-", Public = "public-";

    /// <summary>Public for players of all languages; every language has another one.</summary>
    public const string Global = $"{Public}global";

    public const string Market = "market", Catalog = "catalog", Tasks = "task";

    public static string OfUser(int id) => $"{User}{id}";
    public static string OfFleet(int id) => $"{Fleet}{id}";
    public static string OfBattle(int id) => $"{Battle}{id}";

    /// <summary>Whose channel it is; null for any other channel.</summary>
    public static int? BattleIn(string channel) => IdBehind(Battle, channel);

    public static int? FleetIn(string channel) => IdBehind(Fleet, channel);
    public static int? UserIn(string channel) => IdBehind(User, channel);

    public static bool NeedsPermission(string channel) =>
        channel.StartsWith("private-", StringComparison.Ordinal) || channel.StartsWith(Fleet, StringComparison.Ordinal);

    private static int? IdBehind(string beginning, string channel) =>
        channel.StartsWith(beginning, StringComparison.Ordinal)
        && int.TryParse(channel.AsSpan(beginning.Length), CultureInfo.InvariantCulture, out int id) ? id : null;
}
