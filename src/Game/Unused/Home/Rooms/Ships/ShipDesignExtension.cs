namespace Orvane.Game.Home.Rooms.Ships;

public static class ShipDesignExtension
{
    extension(ShipDesign)
    {
        /// <summary>Over each room; the same on all hulls.</summary>
        public static SpriteDesign? HpBarSprite => SpriteManager.GetSpriteByKey("roomHpBar");
    }
}
