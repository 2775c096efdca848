using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Battle.Scene;

/// <summary>The files that a battle needs, from its first picture to what is won in it.</summary>
internal static class BattleFiles
{
    public static HashSet<int> Of(OvBattle battle)
    {
        HashSet<int> ids = [];
        FileGatherer files = new(ids);
        foreach (OvBattleShip? ship in (ReadOnlySpan<OvBattleShip?>)[battle.AttackingOvShip, battle.DefendingOvShip])
            files.Add(ship);
        files.AddSprites(ShipManager.Instance.GetShipDesignById(battle.StationShipDesignId)?.ExteriorSpriteId ?? 0);
        IEnumerable<OvResourceGroup>?[] rewardLists = [battle.AttackerWinRewards, battle.AttackerLoseRewards, battle.DefenderWinRewards,
            battle.DefenderLoseRewards, BattleManager.Instance.missionEvent?.RewardItems];
        foreach (IEnumerable<OvResourceGroup>? rewards in rewardLists) files.Add(rewards ?? []);
        files.Add(battle.Background);
        files.Add(FileDownloadCategory.BattleScene);
        return ids;
    }

    /// <summary>The files of a ship that is only looked at.</summary>
    public static HashSet<int> Of(OvShip ship)
    {
        HashSet<int> ids = [];
        new FileGatherer(ids).Add(ship);
        return ids;
    }
}
