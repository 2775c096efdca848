namespace Orvane.Game.Entities.Ship.Home;

/// <summary>Stands over a ship that is getting a new hull.</summary>
public sealed class ShipUpgradeSign : Component
{
    public Image bar = null!;
    public Text text = null!;
    public Button speedUpButton = null!;
}
