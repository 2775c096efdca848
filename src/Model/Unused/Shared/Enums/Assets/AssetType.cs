/*
 * Sorts assets by what they hold; an unset value is None.
 */
namespace Orvane.Model.Shared.Enums;

public enum AssetType
{
    None,
    EngineMaterial,
    EngineModel,
    Sprite,
    Sound,
    Texture,
}
