using System.Globalization;

namespace Orvane.Model.Rules.Requests;

/// <summary>
/// Each answer that changes something of what a player owns or may see has that player's next number. A span says of a reply: whoever
/// has had all changes up to the first number has had them up to the last one now, since they come along. A notice brings its message
/// alone: when more has changed, both numbers are the same.
/// </summary>
public readonly record struct ChangeSpan(int Player, int Since, int Until)
{
    /// <summary>The value of a reply in which it stands.</summary>
    public const string Name = "changes";

    /// <summary>The last element of a reply: all records that its answer has changed, as they are now, and those that are gone.</summary>
    public const string Records = "Changes";

    public static ChangeSpan? Parse(string? text) => text?.Split('-') is [var whose, var since, var until]
        && int.TryParse(whose, CultureInfo.InvariantCulture, out int player)
        && int.TryParse(since, CultureInfo.InvariantCulture, out int first)
        && int.TryParse(until, CultureInfo.InvariantCulture, out int last)
        ? new(player, first, last) : null;

    public override string ToString() => $"{Player}-{Since}-{Until}";
}
