/*
 * Numbers the kinds of file explicitly, so that reordering them changes no value, with Unknown at
 * 0 as what a FileType holds until it is set.
 */
namespace Orvane.Game.Engine.Layer.Data;

public enum FileType { Unknown = 0, Text = 1, Sprite = 2, TextureAtlas = 3, Sound = 4, AssetPackage = 5 }
