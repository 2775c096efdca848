namespace Orvane.Game.Startup;

/// <summary>The pictures and sounds that were downloaded. Others ask it for sprites cut from them.</summary>
public sealed partial class AssetFileManager : SingletonManager<AssetFileManager>
{
    /// <summary>After so many failed tries a file gets one more, from another host.</summary>
    public const int MAX_ALLOWED_FAILED_DOWNLOADS = 3;

    /// <summary>The folder of the current server's files, in the player's data.</summary>
    public static string assetRootPath => Pending.Noted("");

    /// <summary>Finds that folder; asked to delete, it forgets the one of the last server, not its files.</summary>
    public static new void ResetDirectoryPaths(bool deletePaths) => Pending.Note();

    /// <summary>Fetches the files, so many at a time. The seed comes back with each report, to tell old downloads from new ones.</summary>
    public DownloadPayload downloadAssets(Stack<OvFile> fileStacks, DownloadAssetsCompletionHandler? del, int downloadSeed, int threadLimit) =>
        Pending.Noted(new DownloadPayload());

    public DownloadPayload downloadAsset(OvFile file, DownloadAssetsCompletionHandler? del, int downloadSeed) =>
        Pending.Noted(new DownloadPayload());

    /// <summary>
    /// The piece of a file's picture whose lower edge is yStart below the top. Without borders of its own, a third on each
    /// side keeps its size when the sprite is stretched.
    /// </summary>
    public Sprite? ConvertAssetToSprite(OvFile file, float xStart, float yStart, float width, float height, float xPivot = 0.5f,
        float yPivot = 0.5f, bool customBorder = false, float borderX = 0, float borderY = 0, float borderZ = 0, float borderW = 0) =>
        Pending.Noted<Sprite?>(null);

    public Sprite? ConvertBase64StringToSprite(string base64) => Pending.Noted<Sprite?>(null);
}
