/*
 * Offers shorter ways to textures, sprites and downloads, each filling in arguments for the
 * general methods of this class.
 */
namespace Orvane.Game.Engine.Files;

public sealed partial class AssetFileManager
{
    /// <summary>Null for a file that isn't there.</summary>
    public Texture? ConvertAssetToTexture(string name) => TextureOf(new OvFile { AwsFilename = name });

    public void SetImage(Image image, SpriteDesign sprite, OvFile file, bool nativeSize, bool sliced) =>
        image.SetImageSprite(ConvertAssetToSprite(file, sprite.X, sprite.Y + sprite.Height, sprite.Width, sprite.Height), nativeSize,
            sliced ? ImageMode.Sliced : ImageMode.Simple);

    public DownloadPayload downloadAsset(OvFile file, Action<FileProgress>? told, int downloadSeed) =>
        downloadAssets(new([file]), told, downloadSeed, 1);
}
