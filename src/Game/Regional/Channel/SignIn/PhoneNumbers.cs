/*
 * Keeps the phone numbers in the platform's stored keys as a single encrypted text, which is
 * decrypted and split on each read and rewritten whole on each change.
 */
using Orvane.Game.Regional.Channel.Ciphers;

namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>The numbers that have signed in on this device, the newest last.</summary>
internal static class PhoneNumbers
{
    private const string Key = "LoginPhoneNumbers";
    private const char Separator = '|';
    private const int _cachePhoneCount = 4;

    private static Prefs Keys => GameRun.Current.Stage.Platform.Keys;

    public static string[] GetPhoneNumberList =>
        StoredValueCipher.DecryptString(Keys.GetText(Key)).Split(Separator, StringSplitOptions.RemoveEmptyEntries);

    public static void SetPhoneNumberList(string number)
    {
        string[] known = GetPhoneNumberList;
        // A known number keeps its place and isn't moved to the end.
        if (known.Contains(number)) return;
        // With A, B, C and D stored, adding E leaves B, C, D and E.
        Keys.Set(Key, StoredValueCipher.EncryptString(string.Join(Separator, known.Append(number).TakeLast(_cachePhoneCount))));
        Keys.Save();
    }
}
