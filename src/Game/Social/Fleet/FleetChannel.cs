using Orvane.Game.Net.Transport.Realtime;

namespace Orvane.Game.Social.Fleet;

/// <summary>What a fleet says to its members.</summary>
internal static class FleetChannel
{
    /// <summary>For whatever shows the player's fleet. Whoever becomes a member hears it from then on.</summary>
    public static void FollowFleet(Component card) =>
        card.Follow(static () => (My.Fleet, My.User.AllianceMembership), static now => Hear(now.Fleet));

    private static void Hear(OvAlliance? fleet)
    {
        if (fleet != null)
        {
            PusherManager.Instance.SubscribeToChannel(PusherChannelType.Alliance);
            return;
        }
        // What it shows is no longer the player's.
        if (AllianceMenuPanel.Shown != null) MenuPanelController.CloseAllMenuPanels();
        PusherManager.Instance.UnsubscribeFromChannel(PusherChannelType.Alliance);
    }
}
