/*
 * Tells character stickers from item stickers; Character is the default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum StickerType
{
    Character,
    ItemSticker,
}
