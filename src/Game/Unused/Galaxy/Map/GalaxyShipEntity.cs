namespace Orvane.Game.Galaxy.Map;

public sealed partial class GalaxyShipEntity
{
    public int OriginNextStarSystemId => Traveller?.OriginNextStarSystemId ?? 0;
}
