namespace Orvane.Model.Rules.Requests;

/// <summary>What an account is registered with.</summary>
public static class Registration
{
    public const int ShortestPassword = 5;

    private const int LongestEmail = 254;

    /// <summary>Something at a place of the net. Whether anybody reads it there only a letter can tell.</summary>
    public static bool IsMailAddress(string? text) => text is { Length: <= LongestEmail }
        && text.Split('@') is [{ Length: > 0 }, { Length: > 2 } host] && host.Contains('.');
}
