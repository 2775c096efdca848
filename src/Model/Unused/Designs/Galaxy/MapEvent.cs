using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Galaxy;

/// <summary>Something on its way to a star system.</summary>
public sealed class MapEvent : OvObject
{
    [Wire] public int MapEventId { get; set; }
    [Wire] public string MapEventName { get; set; } = "";
    [Wire] public int StarSystemId { get; set; }
    [Wire] public int FromStarSystemId { get; set; }
    [Wire] public MapEventType MapEventType { get; set; }
    [Wire(Date = DateForm.Origin)] public DateTime StarSystemArrivalDate { get; set; }
}
