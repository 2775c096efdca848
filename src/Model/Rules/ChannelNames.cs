namespace Orvane.Model.Rules;

/// <summary>The names of what players listen to. What concerns one player or one fleet alone is heard only with the server's permission.</summary>
public static class ChannelNames
{
    public const string User = "private-user-", Fleet = "alliance-";

    public static string OfUser(int id) => $"{User}{id}";
    public static string OfFleet(int id) => $"{Fleet}{id}";

    public static bool NeedsPermission(string channel) => channel.StartsWith("private-", StringComparison.Ordinal) || channel.StartsWith(Fleet, StringComparison.Ordinal);
}
