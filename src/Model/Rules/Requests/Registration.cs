using System.Globalization;
using System.Text.RegularExpressions;

namespace Orvane.Model.Rules.Requests;

/// <summary>What an account is registered with. Whether it is the player's own only a letter or a code can tell.</summary>
public static partial class Registration
{
    public const int ShortestPassword = 5;

    private const int BirthPlace = 6, BirthDigits = 8;

    /// <summary>The text has the form of an address for mail.</summary>
    public static bool IsMailAddress(string? text) => text is { Length: <= (int)TextLimit.MailAddress }
        && text.Split('@') is [{ Length: > 0 }, { Length: > 2 } host] && host.Contains('.');

    /// <summary>The text has the form of a phone number of the region.</summary>
    public static bool IsPhoneNumber(string? text) => text != null && Phone().IsMatch(text);

    /// <summary>The text has the form of such a number. The day of birth in it is another question.</summary>
    public static bool IsIdCardNumber(string? text) => text != null && IdCard().IsMatch(text);

    /// <summary>The day of birth that the number of an identity card tells; null when it is none.</summary>
    public static DateTime? BirthOf(string? idCard) => IsIdCardNumber(idCard)
        && DateTime.TryParseExact(idCard!.Substring(BirthPlace, BirthDigits), "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None,
            out DateTime birth) ? birth : null;

    // Neither digits of other scripts nor a line break at the end belong to a number.
    [GeneratedRegex(@"\A1[3-9][0-9]{9}\z")]
    private static partial Regex Phone();

    [GeneratedRegex(@"\A[0-9]{17}[0-9Xx]\z")]
    private static partial Regex IdCard();
}
