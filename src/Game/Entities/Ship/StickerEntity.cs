namespace Orvane.Game.Entities.Ship;

/// <summary>A sticker on a hull.</summary>
public sealed class StickerEntity : Component;
