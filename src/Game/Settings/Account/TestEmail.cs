using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Settings.Account;

/// <summary>Whether what the player typed can be what was asked for.</summary>
public static class TestEmail
{
    /// <summary>Only looks for a likely address. Whether it is one, the server says.</summary>
    public static bool IsEmail(string? text) => text != null && text.Contains('@') && text.Contains('.');

    public static bool IsPhoneNumber(string? text) => Registration.IsPhoneNumber(text);
    public static bool IsIdCardNumber(string? text) => Registration.IsIdCardNumber(text);
}
