namespace Orvane.Game.Competition.Starlog;

/// <summary>Sends a battle to a friend, and then to the next one.</summary>
public sealed class ShareReplayFriendPanel : MenuPanel<OvBattle>
{
    public ShareReplayFriendsTab friendsTab = null!;

    protected override OvBattle Sample => new() { AttackingShipName = "Aurora", DefendingShipName = "Thin Ice" };

    public override void ShowMenu()
    {
        friendsTab.selectedReplay = Subject;
        base.ShowMenu();
    }
}
