using System.Globalization;
using System.Text.Json;

namespace Orvane.Game.Engine.Config;

/// <summary>The switches that were set from outside: by a file among the player's data, in place of a hosted service.</summary>
public static partial class FeatureManager
{
    private const string File = "features.json";

    private static readonly PerRun<Dictionary<string, string>> remote = new(() => []);
    private static readonly PerRun<bool> updated = new();
    private static readonly PerRun<Action?> apiUrlFetched = new();

    /// <summary>The settings from outside name another server.</summary>
    public static event Action? onAPIUrlFetched
    {
        add => apiUrlFetched.Value += value;
        remove => apiUrlFetched.Value -= value;
    }

    /// <summary>Without the file, or with a broken one, all switches stay as they are.</summary>
    public static void FetchEngineRemoteConfig()
    {
        IFiles data = GameRun.Current.Stage.Platform.Data;
        if (!data.Exists(File)) return;
        try
        {
            using JsonDocument values = JsonDocument.Parse(data.Read(File));
            ApplyEngineRemoteSettings(values.RootElement.EnumerateObject()
                .ToDictionary(value => value.Name, value => value.Value.ToString()));
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or IOException)
        {
            GameRun.Current.Log.Warning($"{File} can't be used. {fault.Message}");
        }
    }

    /// <summary>Each value counts from the moment in which it is known.</summary>
    public static void ApplyEngineRemoteSettings(IReadOnlyDictionary<string, string> values)
    {
        string address = values.GetValueOrDefault("APIUrl", "");
        if (!ignoreServerUrl && address.Contains("http", StringComparison.Ordinal) && address != ApiUrl)
        {
            ApiUrl = address;
            apiUrlFetched.Value?.Invoke();
        }
        foreach ((string key, string value) in values) remote.Value[key] = value;
        GameRun.Current.Stage.Platform.Prefs.Set("EnableRewardedVideoAds", enableRewardedVideoAds ? 1 : 0);
        updated.Value = true;
        PlayerPrefsHelper.Save();
    }

    private static T Remote<T>(string key, T usual) where T : IParsable<T> =>
        remote.Value.TryGetValue(key, out string? text) && T.TryParse(text, CultureInfo.InvariantCulture, out T? value) ? value : usual;
}
