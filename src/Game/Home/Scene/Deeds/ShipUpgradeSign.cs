using Orvane.Game.Galaxy;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Scene.Deeds;

/// <summary>Stands in the display while the player's ship gets a new hull.</summary>
public sealed class ShipUpgradeSign : HomePart
{
    public Image bar = null!;
    public Text text = null!;
    public Button speedUpButton = null!;

    private static int Duration =>
        My.Ship is { UpgradeShipDesign: { } next, ShipDesign: { } hull } ? HullWorks.Duration(My.User, hull, next) : 0;

    /// <summary>How many seconds the yard still takes, rounded up: at 0 the hull is ready.</summary>
    private static int Left => (int)Math.Ceiling(HullWorks.TimeLeft(My.User, My.Ship));

    /// <summary>Nobody is torn out of a menu, off the map or away from another ship. The tutorial leads up to it.</summary>
    private static bool IsQuiet => TutorialManager.tutorialing || !MenuPanelController.IsMenuPanelOpen && !AlertController.CoversScreen
        && GalaxyTransitionController.Instance is not { IsGalaxyMapVisible: true };

    protected override void Start()
    {
        speedUpButton.Click = Shipyard.Instance!.RushShipUpgradeClicked;
        Follow(static () => Left, Count);
        Follow(static () => My.Ship.UpgradeShipDesignId != 0 && Left == 0 && IsQuiet, static isReady =>
        {
            if (isReady) Shipyard.Instance!.ShipUpgradeComplete();
        });
    }

    private void Count(int left)
    {
        text.Value = "{0} remaining".Translate(SharedManager.Instance.ConvertTimeToString(left));
        bar.FillAmount = Duration > 0 ? Math.Clamp(1 - (float)left / Duration, 0, 1) : 1;
    }
}
