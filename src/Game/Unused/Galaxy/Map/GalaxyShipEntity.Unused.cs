namespace Orvane.Game.Galaxy.Map;

public sealed partial class GalaxyShipEntity
{
    public int OriginNextStarSystemId => Traveler?.OriginNextStarSystemId ?? 0;
}
