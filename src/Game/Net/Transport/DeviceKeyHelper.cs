namespace Orvane.Game.Net.Transport;

/// <summary>The key by which the server knows this installation. Whoever has it can sign in as the player.</summary>
public static class DeviceKeyHelper
{
    private const string KeyName = "userKey", FallbackName = "GUID";

    /// <summary>Some devices know themselves by a row of zeros.</summary>
    private const int LongestPlaceholder = 15;

    private static Prefs Prefs => GameRun.Current.Stage.Platform.Prefs;

    /// <summary>Computers have no identifier of their own, so the first call makes one that the installation keeps.</summary>
    public static string GetDeviceKey()
    {
        string key = Prefs.GetText(KeyName);
        if (IsUsable(key)) return key;
        if (!Prefs.Has(FallbackName))
        {
            Prefs.Set(FallbackName, Guid.NewGuid().ToString());
            PlayerPrefsHelper.Save();
        }
        return Prefs.GetText(FallbackName);
    }

    /// <summary>From now on the installation goes by a key that the server gave it.</summary>
    public static void SetDeviceKey(string newDeviceKey)
    {
        Prefs.Set(KeyName, newDeviceKey);
        PlayerPrefsHelper.Save();
    }

    /// <summary>Servers know this client by the type of its first edition.</summary>
    public static DeviceType GetDeviceType() => DeviceType.DeviceTypeAndroid;

    private static bool IsUsable(string key) => key.Length > LongestPlaceholder || key.Distinct().Skip(1).Any();
}
