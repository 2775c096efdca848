using Orvane.Model.Rules.Ships;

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

        /// <summary>The hull mends itself while the player thinks: the question is over when nothing is left to mend.</summary>
        public static void AskAboutHull(string title, Func<string> question, Action yes, SpriteDesign? picture = null)
        {
            AlertController.ShowOptionPanel(title, question(), yes, sprite: picture);
            AlertController.KeepOptionPanel(() => HullRepair.SecondsLeft(My.Ship) > 0 ? (question(), "") : null);
        }
    }
}
