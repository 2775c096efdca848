using System.Text.Json.Serialization;

namespace Orvane.Game.Regional.LiveOps.Tables;

/// <summary>A row that is sold.</summary>
public abstract class ActivityWare : ActivityEntry
{
    /// <summary>The color of its frame.</summary>
    public string? PromotionType { get; set; }

    [JsonIgnore] public PROMOTIONTYPE promotionType => Enum.TryParse(PromotionType, out PROMOTIONTYPE type) ? type : PROMOTIONTYPE.None;
}
