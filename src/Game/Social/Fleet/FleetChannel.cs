using Orvane.Game.Net.Transport.Realtime;

namespace Orvane.Game.Social.Fleet;

/// <summary>What a fleet says to its members. Whatever shows the player's fleet tells when it has become another one.</summary>
internal static class FleetChannel
{
    public static void Hear(OvAlliance? fleet)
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
