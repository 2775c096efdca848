using System.Text.RegularExpressions;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Settings.Account;

/// <summary>Whether what the player typed can be what was asked for.</summary>
public static partial class TestEmail
{
    public static bool IsEmail(string? text) => Registration.IsMailAddress(text);

    public static bool IsPhoneNumber(string? text) => text != null && Phone().IsMatch(text);
    public static bool IsIdCardNumber(string? text) => text != null && IdCard().IsMatch(text);

    // Neither digits of other scripts nor a line break at the end belong to a number.
    [GeneratedRegex(@"\A1[3-9][0-9]{9}\z")]
    private static partial Regex Phone();

    [GeneratedRegex(@"\A[0-9]{17}[0-9Xx]\z")]
    private static partial Regex IdCard();
}
