namespace Orvane.Game.Home.Menus.Repairs;

/// <summary>The popup that repairs the ship before a battle.</summary>
public static class RepairPopup
{
    private static readonly Popup shipRepairsPanel = new("ShipRepairsPanel")
    {
        IsAboutShip = true,
        Leave = static () => AlertController.Find<ShipRepairsPanel>(shipRepairsPanel!)?.CloseButtonClicked(),
    };

    extension(AlertController)
    {
        public static void ShowShipRepairsPanel()
        {
            if (!Configuration.Instance.IsBattleVerificationUser)
                AlertController.Host<ShipRepairsPanel>(shipRepairsPanel).ShowShipRepairsPanel();
        }
    }
}
