/*
 * Tells kinds of asset file apart; File is the default.
 */
namespace Orvane.Model.Shared.Enums;

public enum FileType
{
    File,
    Sprite,
    TextureAtlas,
    Sound,
    AssetBundle,
}
