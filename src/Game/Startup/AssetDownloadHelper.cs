namespace Orvane.Game.Startup;

/// <summary>Tells which files must be on the device before something can be shown. Each call adds to the set.</summary>
public static class AssetDownloadHelper
{
    public static void ExtractFileIds(HashSet<int> fileIds, CharacterDesign? design, bool characterSpritesOnly = false,
        bool includeActionSprites = false) => Pending.Note();
}
