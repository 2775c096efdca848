namespace Orvane.Game.Social.Fleet;

/// <summary>Gives a stack of items to the fleet, or ridudiv when it is about none.</summary>
public sealed class DonationMenuPanel : MenuPanel<OvItem?>
{
    /// <summary>Runs after ridudiv was given.</summary>
    public Action? donateAction;

    protected override OvItem? Usual => null;
}
