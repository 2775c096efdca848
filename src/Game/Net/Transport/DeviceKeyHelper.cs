namespace Orvane.Game.Net.Transport;

/// <summary>The key by which the server knows this installation. Whoever has it can sign in as the player.</summary>
public static class DeviceKeyHelper
{
    private const string KeyName = "userKey", FallbackName = "GUID", TokenName = "refreshToken";

    private static readonly PerRun<string> serverName = new(static () => "");

    /// <summary>Some devices know themselves by a row of zeros.</summary>
    private const int LongestPlaceholder = 15;

    /// <summary>A secret of the server's: it signs the player in without a password.</summary>
    public static string RefreshToken
    {
        get => Get(TokenName) ?? "";
        set => Set(TokenName, value);
    }

    /// <summary>
    /// What the server calls itself. Another player's server has another port on some days, but is the same one. Its host counts too:
    /// the name is no secret, and a stranger's server that took it would be told the key.
    /// </summary>
    public static string ServerName { set => serverName.Value = value; }

    /// <summary>
    /// The addresses under which older games kept the keys to this server, when it isn't known by its name yet. On this computer
    /// it may have had any port.
    /// </summary>
    public static string[] FormerAddresses
    {
        get
        {
            if (!IsGuest || serverName.Value.Length == 0 || Get(KeyName) != null || Get(FallbackName) != null) return [];
            return [.. Platform.Keys.Names.Where(static name => name.StartsWith(FallbackName, StringComparison.Ordinal)
                    || name.StartsWith(KeyName, StringComparison.Ordinal))
                .Select(static name => name.Split(' ')[^1]).Distinct().Where(IsFormerAddress)];
        }
    }

    private static bool IsGuest => Configuration.Deployment.Name.Length > 0;
    private static Uri Server => new(Configuration.Instance.ServerUrl);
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

    /// <summary>The key for the game's own server; null for a new installation.</summary>
    public static string? FindOwnKey(Platform platform) => new[] { KeyName, FallbackName }
        .Select(name => platform.Keys.GetText(name, platform.Prefs.GetText(name))).FirstOrDefault(IsUsable);

    /// <summary>Makes the key for the game's own server before the game begins. One that is there counts no longer.</summary>
    public static string MakeOwnKey(Platform platform)
    {
        string made = Guid.NewGuid().ToString();
        platform.Keys.Set(KeyName, made);
        platform.Keys.Save();
        return made;
    }

    /// <summary>True for the keys of somebody who plays on the game's own server. Guests have one for each server.</summary>
    public static bool OpensOwnShip(Prefs keys) => keys.Has(KeyName) || keys.Has(FallbackName);

    /// <summary>It has signed nobody in yet, as before the phone's first code, or their account is deleted.</summary>
    public static bool OpensNothing(Prefs keys) => OpensOwnShip(keys) && keys.GetText(TokenName).Length == 0;

    /// <summary>Keeps only what is named after a server. All else opens the host's ship, also the phone's key.</summary>
    public static void DropNameless(Prefs keys)
    {
        foreach (string name in keys.Names.Where(static name => !name.Contains(' '))) keys.Remove(name);
        keys.Save();
    }

    /// <summary>The installation goes by a key of the server's from now on.</summary>
    public static void SetDeviceKey(string newDeviceKey) => Set(KeyName, newDeviceKey);

    public static string KeyAt(string address) =>
        Platform.Keys.GetText($"{KeyName} {address}", Platform.Keys.GetText($"{FallbackName} {address}"));

    /// <summary>From now on the server has the keys that were kept under one of its addresses.</summary>
    public static void TakeFrom(string address)
    {
        Set(KeyName, KeyAt(address));
        Set(TokenName, Platform.Keys.GetText($"{TokenName} {address}"));
    }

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

    private static string NameHere(string name) => !IsGuest ? name
        : serverName.Value.Length == 0 ? $"{name} {Configuration.Deployment.Name}"
        : $"{name} {(Server.IsLoopback ? "localhost" : Server.Host)}/{serverName.Value}";

    private static bool IsFormerAddress(string name) => name == Configuration.Deployment.Name
        || Server.IsLoopback && Uri.TryCreate($"http://{name}", UriKind.Absolute, out Uri? address)
            && address is { IsLoopback: true, AbsolutePath: "/" };

    private static bool IsUsable(string key) => key.Length > LongestPlaceholder || key.Distinct().Skip(1).Any();
}
