/*
 * Carries a room's charging look as plain values that OvJsonObject.Create fills from JSON; only
 * the colour goes through a converter named here.
 */
using System.Text.Json.Serialization;
using Orvane.Model.Shared;

namespace Orvane.Model.Designs.Metadata;

/// <summary>How a room shows that it charges.</summary>
public sealed class RoomDesignMetadata : OvJsonObject
{
    public bool AnimateCharging { get; set; }
    public int ChargingRadius { get; set; }
    [JsonConverter(typeof(HtmlColorConverter))] public RgbaColor ChargingColor { get; set; }
    public bool UseDefaultIdleAnimation { get; set; }
}
