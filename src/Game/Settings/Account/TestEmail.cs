using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Settings.Account;

/// <summary>Whether what the player typed can be what was asked for.</summary>
public static class TestEmail
{
    public static string WrongAddress => $"{"Invalid e-mail address.".Translate()} {"Please try again.".Translate()}";

    /// <summary>Only looks for a likely address. Whether it is one, the server says.</summary>
    public static bool IsEmail(string? text) => text != null && text.Contains('@') && text.Contains('.');

    /// <summary>Why nobody can sign in with this address; empty when they can.</summary>
    public static string FaultOf(string? email) => !IsEmail(email) ? WrongAddress
        : email == My.User.Email ? "You are already logged in to this account!".Translate() : "";

    public static bool IsPhoneNumber(string? text) => Registration.IsPhoneNumber(text);
    public static bool IsIdCardNumber(string? text) => Registration.IsIdCardNumber(text);
}
