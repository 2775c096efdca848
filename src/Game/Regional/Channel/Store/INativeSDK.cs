using Orvane.Game.Regional.Channel.Payments;

namespace Orvane.Game.Regional.Channel.Store;

/// <summary>
/// What belongs to a channel's store and to the pay apps: programs of their own on the player's device, which the game only asks.
/// </summary>
public interface INativeSDK
{
    /// <summary>Who plays, as the store knows them.</summary>
    void Login(Action<Outcome<StoreUser>> ended);

    /// <summary>How the captain does, for stores that show it, in the purchase in which they want to hear it.</summary>
    void ReportRole(params string[] role);

    /// <summary>True when the player has paid.</summary>
    void Pay(ChannelPurchase purchase, Action<bool> ended);

    /// <summary>False where that community's program isn't installed.</summary>
    void JoinGroup(string key, Action<bool> ended);

    /// <summary>Opens the store's page about the game, where players write what they think of it.</summary>
    void OpenReviews();
}
