using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Novice.Offers;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>What the player has won.</summary>
public sealed class VictoryPanel : ResultPanel
{
    private const float MemberDelay = 1;

    public SceneObject gainsPanel = null!, gainsRow = null!, memberPanel = null!, memberRow = null!, joinButton = null!;
    public Template gainTemplate = null!;

    protected override BattleEnd Sample => BattleEnd.Sample(OutcomeType.AttackerWon);

    public override void ShowMenu()
    {
        // Whoever watches an old battle gets nothing for it.
        BattleGain[] gains = Subject.IsReplay || Subject.IsForSport ? [] : [.. BattleGain.Won(Subject)];
        foreach (BattleGain gain in gains) gainTemplate.Create<BattleGainCell>(gainsRow).Show(gain, gain.Quantity, "+");
        BattleGain[] raised = [.. gains.Where(static gain => gain.ForMembers > 0)];
        foreach (BattleGain gain in raised) gainTemplate.Create<BattleGainCell>(memberRow).Show(gain, gain.ForMembers, "+", MemberDelay);
        gainsPanel.Active = gains.Length > 0;
        memberPanel.Active = raised.Length > 0 && (UserManager.Instance.user.IsVIP || ShipManager.Instance.playerOvShip?.ShipDesign?.ShipLevel > 2);
        Follow(static () => UserManager.Instance.user.IsVIP, isMember =>
        {
            memberRow.Alpha = isMember ? 1 : 0.4f;
            joinButton.Active = !isMember;
        });
        base.ShowMenu();
    }

    private void Join() => ChinaMemberSubscriptionPanel.Open();
}
