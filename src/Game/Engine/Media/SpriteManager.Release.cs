namespace Orvane.Game.Engine.Media;

/// <summary>Pictures leave the memory when the screen that needed them is gone. They come back when they are asked for.</summary>
public sealed partial class SpriteManager
{
    public void ClearEngineSpriteData() => Pending.Note();
    public void ClearEngineSpriteData(ShipDesign[] designs) => Pending.Note();
    public void ClearEngineSpriteData(RoomDesign[] designs) => Pending.Note();
    public void ClearEngineSpriteData(CharacterDesign[] designs) => Pending.Note();
    public void ClearEngineSpriteData(ItemDesign[] designs) => Pending.Note();
    public void ClearEngineSpriteDataForSpriteIds(HashSet<int> spriteIds) => Pending.Note();
    public void ClearSpriteDictionaryByKey() => Pending.Note();
    public void ClearSpriteDictionaryById() => Pending.Note();
}
