using Orvane.Game.Galaxy.Map;

namespace Orvane.Game.Competition.Encounters;

/// <summary>The shop of a merchant ship that the player has met.</summary>
public sealed class GalaxyMerchantMenuPanel : MenuPanel<GalaxyShipEntity>;
