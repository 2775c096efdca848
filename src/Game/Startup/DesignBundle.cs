using Orvane.Game.Net.Transport;
using Orvane.Model.Shared.Apis.Designs;

namespace Orvane.Game.Startup;

/// <summary>Tables that come in one reply.</summary>
/// <param name="Name">The root of the reply, and the name of the kept copy.</param>
/// <param name="Path">Where it can be had.</param>
/// <param name="VersionKey">Under which name the sum of its tables' versions is remembered.</param>
/// <param name="Version">That sum, as the server's settings have it.</param>
/// <param name="Query">A new query for its tables.</param>
/// <param name="Read">Takes the reply apart.</param>
internal sealed record DesignBundle(string Name, string Path, string VersionKey, Func<int> Version, Func<DesignVersionsApi> Query,
    Func<string, AllDesignsUnionContainer?> Read)
{
    public static readonly DesignBundle Static = new("ListAllStaticDesigns", "/DesignService/ListAllStaticDesigns", "StaticDesignVersion",
        static () => SettingsManager.Instance.StaticDesignVersion(), static () => new ListAllStaticDesignsApi(),
        StaticDesignsUnionContainer.LoadFromText);

    public static readonly DesignBundle Dynamic =
        new("ListAllDynamicDesigns", "/DesignService/ListAllDynamicDesigns", "DynamicDesignVersion",
        static () => SettingsManager.Instance.DynamicDesignVersion(), static () => new ListAllDynamicDesignsApi(),
        DynamicDesignsUnionContainer.LoadFromText);

    public static readonly DesignBundle All = new("ListAllDesigns", "/DesignService/ListAllDesigns6", "UnionDesignVersion",
        static () => SettingsManager.Instance.UnionDesignVersion(), static () => new ListAllDesignsApi(),
        AllDesignsUnionContainer.LoadFromText);

    public string RequestName { get; } = $"{Name}:DownloadAll{Name["ListAll".Length..]}";
}
