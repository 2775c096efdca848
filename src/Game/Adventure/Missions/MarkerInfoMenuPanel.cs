using Orvane.Game.Galaxy.Map;

namespace Orvane.Game.Adventure.Missions;

/// <summary>Who a ship on the galaxy map is, where it goes and what it takes to meet it.</summary>
public sealed class MarkerInfoMenuPanel : MenuPanel<GalaxyShipEntity>
{
    /// <summary>Runs when the player has decided to meet the ship and the panel is closed.</summary>
    public Action? interactAction { get; set; }

    /// <summary>Runs when the panel was closed in any other way.</summary>
    public Action? closeAction { get; set; }
}
