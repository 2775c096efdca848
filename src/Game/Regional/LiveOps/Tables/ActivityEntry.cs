using System.Text.Json.Serialization;

namespace Orvane.Game.Regional.LiveOps.Tables;

/// <summary>A row of an activity's table: what it is called, how it looks, and what the player gets.</summary>
public abstract class ActivityEntry : RewardRecord
{
    public string? Title { get; set; }
    public string? IconSpriteID { get; set; }
    public string? PurchaseSpriteId { get; set; }

    [JsonIgnore] public SpriteDesign? IconSprite => SpriteOf(IconSpriteID);
    [JsonIgnore] public SpriteDesign? PurchaseSprite => SpriteOf(PurchaseSpriteId);

    protected static SpriteDesign? SpriteOf(string? spriteId) => SpriteManager.Instance.GetSpriteById(spriteId.ToNumber());
}
