namespace Orvane.Game.Net.Transport;

/// <summary>The key by which the server knows this installation. Whoever has it can sign in as the player.</summary>
public static class DeviceKeyHelper
{
    private const string KeyName = "userKey", FallbackName = "GUID";

    /// <summary>Some devices know themselves by a row of zeros.</summary>
    private const int LongestPlaceholder = 15;

    /// <summary>A secret of the server's: it signs the player in without a password.</summary>
    public static string RefreshToken
    {
        get => Get("refreshToken") ?? "";
        set => Set("refreshToken", value);
    }

    private static Platform Platform => GameRun.Current.Stage.Platform;

    /// <summary>Computers have no identifier of their own, so the first call makes one that the installation keeps.</summary>
    public static string GetDeviceKey()
    {
        if (Get(KeyName) is { } key && IsUsable(key)) return key;
        if (Get(FallbackName) is { } known) return known;
        string made = Guid.NewGuid().ToString();
        Set(FallbackName, made);
        return made;
    }

    /// <summary>The installation goes by a key of the server's from now on.</summary>
    public static void SetDeviceKey(string newDeviceKey) => Set(KeyName, newDeviceKey);

    /// <summary>Servers know this client by the type of its first edition.</summary>
    public static DeviceType GetDeviceType() => DeviceType.DeviceTypeAndroid;

    private static string? Get(string name)
    {
        if (Platform.Keys.Has(NameHere(name))) return Platform.Keys.GetText(NameHere(name));
        // Older games kept them among the settings, one for all servers.
        return Platform.Prefs.Has(name) ? Platform.Prefs.GetText(name) : null;
    }

    private static void Set(string name, string value)
    {
        Platform.Keys.Set(NameHere(name), value);
        Platform.Keys.Save();
    }

    private static string NameHere(string name) => Configuration.Deployment.Name is { Length: > 0 } server ? $"{name} {server}" : name;

    private static bool IsUsable(string key) => key.Length > LongestPlaceholder || key.Distinct().Skip(1).Any();
}
