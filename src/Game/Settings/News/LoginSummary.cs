using Orvane.Game.Battle.Service;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Social;

namespace Orvane.Game.Settings.News;

/// <summary>What happened since the player was here last.</summary>
public sealed record LoginSummary
{
    private static readonly PerRun<LoginSummary?> current = new();

    public int Battles { get; private init; }
    public int Minerals { get; private init; }
    public int Gas { get; private init; }
    public int Trained { get; private init; }
    public int Sold { get; private init; }
    public int Mined { get; private init; }

    /// <summary>Something was finished meanwhile.</summary>
    public bool HasSummaries => Trained > 0 || Sold > 0 || Mined > 0;

    /// <summary>As it was counted last.</summary>
    public static LoginSummary Current => current.Value ?? CalculateSummaries();

    /// <summary>The galaxy's part is known only once its map is there.</summary>
    public static LoginSummary CalculateSummaries()
    {
        OvUser user = UserManager.Instance.user;
        DateTime now = SharedManager.Instance.CurrentTime(), lastLogin = user.PreviousLastLoginDate;
        List<OvBattle> battles = BattleManager.Instance.GetUnseenStarlogBattles().FindAll(battle => battle.BattleDate > lastLogin);
        return current.Value = new()
        {
            Battles = battles.Count,
            Minerals = battles.Sum(static battle => battle.DefenderWinMineralsResult),
            Gas = battles.Sum(static battle => battle.DefenderWinGasResult),
            Trained = ShipManager.Instance.playerOvShip?.OvMainCharacters.Count(member => member.TrainingDesignId != 0 && member.TrainingEndDate < now) ?? 0,
            Sold = MessageManager.Instance.marketMessageDict.Values.Count(message =>
                message.ActivityType == ActivityType.MarketSold && message.MessageDate > lastLogin && message.ToUserId == user.Id),
            Mined = GalaxyManager.Instance.galaxyMap?.GetAllSystemMarkers().Count(marker =>
                marker.MarkerType == MarkerType.Mining && marker.CompletionDate > lastLogin && marker.CompletionDate < now) ?? 0,
        };
    }
}
