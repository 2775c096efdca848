using Orvane.Game.Social;

namespace Orvane.Game.Competition.Starlog;

/// <summary>Beside a battle: whom to send it to.</summary>
public sealed class ShareReplayControlPanel : PopOut
{
    private OvBattle? _currentSelectedBattle;

    /// <summary>What goes along with a battle.</summary>
    internal static string MessageFor(OvBattle battle) => $"{battle.AttackingShipName} {"VS".Translate()} {battle.DefendingShipName}";

    public void CellClickedWithBattleReplay(OvBattle theOvBattle, SceneObject buttonObject) => Toggle(() =>
    {
        _currentSelectedBattle = theOvBattle;
        Object.Box.WorldPosition = buttonObject.Box.WorldPosition;
        // Beside it, so that the battle's other buttons stay in sight.
        Object.Box.Position -= new Vector2((buttonObject.Box.Size.X + Object.Box.Size.X) / 2, 0);
    });

    private void ShareReplayToFriend()
    {
        HideControlPanel();
        if (_currentSelectedBattle is { } battle) ShareReplayFriendPanel.Open(battle);
    }

    private void ShareReplayToFleet()
    {
        if (_currentSelectedBattle is not { } battle) return;
        MessageManager.Instance.ShareAllianceReplay(My.User.AllianceId, MessageFor(battle), battle.BattleId,
            AlertController.WaitThen(() =>
            {
                AlertController.ShowAlert("Replay Shared".Translate(),
                    "You have successfully shared this battle replay with your Fleet.".Translate());
                if (this.Exists()) HideControlPanel();
            }));
    }
}
