namespace Orvane.Game.Engine.Layer.Data;

/// <summary>Where the engine layer finds its templates and keeps its files. Of a template's path the last part counts.</summary>
public static class TeConfig
{
    public const string MenuPanelTemplateLocation = "MenuPanelPrefabs/";
    public const string AlertTemplateLocation = "AlertPrefabs/";
    public const string AlertElementLocation = "AlertPrefabs/AlertElement/";
    public const string AlertActionElementLocation = "AlertPrefabs/AlertActionElement/";

    /// <summary>Folders in the player's data.</summary>
    public const string AssetStoragePath = "AssetFiles/";

    public const string DataStoragePath = "Data/";

    public static string AssetURL => Configuration.Instance.AssetDownloadUrl;
}
