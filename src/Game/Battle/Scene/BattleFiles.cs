using Orvane.Game.Battle.Service;
using Orvane.Game.Cosmetics;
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
            if (ship != null) Add(files, ship);
        files.AddSprites(ShipManager.Instance.GetShipDesignById(battle.StationShipDesignId)?.ExteriorSpriteId ?? 0);
        foreach (IEnumerable<OvResourceGroup>? rewards in (IEnumerable<OvResourceGroup>?[])[battle.AttackerWinRewards, battle.AttackerLoseRewards,
            battle.DefenderWinRewards, battle.DefenderLoseRewards, BattleManager.Instance.missionEvent?.RewardItems]) files.Add(rewards ?? []);
        files.Add(battle.Background);
        files.Add(FileDownloadCategory.BattleScene);
        return ids;
    }

    /// <summary>Those of one ship that is only looked at.</summary>
    public static HashSet<int> Of(OvShip ship)
    {
        HashSet<int> ids = [];
        Add(new(ids), ship);
        return ids;
    }

    private static void Add(FileGatherer files, OvShip ship)
    {
        files.Add(ship.ShipDesign);
        if (ship.AllianceId != 0) files.AddSprites(ship.AllianceSpriteId);
        foreach (OvRoom room in ship.Rooms)
        {
            files.Add(room.RoomDesign);
            AddSkins(files, room.CurrentSkin);
        }
        foreach (OvCharacter member in ship.Characters) files.Add(member.CharacterDesign);
        foreach (OvItem item in ship.Items)
        {
            files.Add(item.ItemDesign, true);
            AddSkins(files, item.Skin);
        }
    }

    /// <summary>All of a set: what is painted changes its paint with its state.</summary>
    private static void AddSkins(FileGatherer files, Skin? worn)
    {
        if (worn != null) files.Add(SkinManager.Instance.GetAllSkinsBySkinSetId(worn.SkinSetId));
    }
}
