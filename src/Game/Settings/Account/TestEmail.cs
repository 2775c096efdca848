using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Settings.Account;

/// <summary>Whether what the player typed can be what was asked for.</summary>
public static class TestEmail
{
    public static bool IsEmail(string? text) => Registration.IsMailAddress(text);
    public static bool IsPhoneNumber(string? text) => Registration.IsPhoneNumber(text);
    public static bool IsIdCardNumber(string? text) => Registration.IsIdCardNumber(text);
}
