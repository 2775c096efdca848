using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;

namespace Orvane.Headless;

/// <summary>What a player has won and not opened yet.</summary>
public static class Prizes
{
    private const int Parcel = 3711, Challenge = 1, Wins = 3;

    /// <summary>The scenes that show how prizes are opened use them up.</summary>
    public static Player WinPrizes(this Player player)
    {
        player.Save(new OvMainItem { ItemDesignId = Parcel, Quantity = 1, ShipId = player.Get<OvShip>().ShipId });
        player.Change<OvUser>(static user =>
        {
            user.ChallengeDesignId = Challenge;
            user.ChallengeWins = Wins;
        });
        return player;
    }
}
