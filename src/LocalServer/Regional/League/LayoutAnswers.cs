/*
 * Lists, switches, copies and empties the layouts that a player keeps for the game in
 * player.League, and sets which of them others meet. Use and Clear go through Chosen, which checks
 * the index and gives back a Player whose ship and rooms are those of the layout; Show builds the
 * reply from that Player. Copy answers with the new list instead, and Defend with an empty reply.
 */
using Orvane.Model.Records.League.Layouts;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The saved ships of the regional league. Where nothing else is said, the reply is the ship in use afterwards.</summary>
internal static class LayoutAnswers
{
    private const int Most = 10, Recommended = LeagueRules.RecommendedLayout;

    [Serves("/WebApi/ShipService/GetShipList", League = true, Root = "ShipService")]
    private static Reply List(Player player)
    {
        List<Layout> layouts = player.LayoutsIn(player.League);
        int used = layouts.Find(static layout => layout.IsInUse)?.SaveIndex ?? 0;
        // Without a layout marked for defence the one in use is reported, and 0 if there is none
        // in use either.
        int defence = layouts.Find(static layout => layout.IsDefence)?.SaveIndex ?? used;
        // The campaign counts attacks for the whole game, not for each layout, so the number goes
        // to the layout in use and the others show 0.
        int attacks = Campaigns.Find(player, (ChinaLeagueGameType)player.League)?.AttackCount ?? 0;
        return new Reply(new UseSaveIndex { CurSaveIndex = used }, new DefendSaveIndex { CurDefendSaveIndex = defence })
            .With("LayoutShips",
                layouts.Select(layout =>
                    new LayoutShip
                    {
                        SaveIndex = layout.SaveIndex,
                        updateDate = layout.SaveDate,
                        AttackCount = layout.IsInUse ? attacks : 0,
                    }));
    }

    [Serves("/WebApi/ShipService/UseSaveIndex", League = true)]
    private static Reply Use(Player player, int saveIndex)
    {
        // The && binds first: any other index is simply chosen, and the recommended one too while
        // its layout exists and IsCopiedAnew says no. Only a missing or outdated recommended
        // layout gets past this.
        if (saveIndex != Recommended || player.LayoutsIn(player.League).Find(static layout => layout.SaveIndex == Recommended) is { } last
            && !LeagueRules.IsCopiedAnew(last.IsInUse, last.SaveDate, LeagueSeason.BeginOf(LeagueSeason.Now(player.World))))
            return Show(Chosen(player, saveIndex));
        // The outdated layout has to go first, or Chosen would find it again under the same index.
        player.DropLayout(player.League, Recommended);
        Player copy = Chosen(player, Recommended);
        SupplyAnswers.BringAgain(copy);
        return Show(copy);
    }

    [Serves("/WebApi/ShipService/SetDefendSaveIndex", League = true)]
    private static Reply Defend(Player player, int saveIndex)
    {
        List<Layout> layouts = player.LayoutsIn(player.League);
        // Checked before the loop, which would otherwise take the mark from all layouts and give
        // it to none.
        if (!layouts.Exists(layout => layout.SaveIndex == saveIndex)) throw new Refusal("There is no ship in this place yet.");
        foreach (Layout layout in layouts)
        {
            layout.IsDefence = layout.SaveIndex == saveIndex;
            player.Save(layout);
        }
        return new();
    }

    [Serves("/WebApi/ShipService/CopyShipFromSaveIndex", League = true, Root = "ShipService")]
    private static Reply Copy(Player player, int fromSaveIndex, int toSaveIndex)
    {
        if (toSaveIndex is < 1 or > Most || fromSaveIndex == toSaveIndex) throw new Refusal("There is no such layout.");
        player.CopyLayout(player.League, fromSaveIndex, toSaveIndex);
        return List(player);
    }

    /// <summary>All rooms and the crew go into the inventory.</summary>
    [Serves("/WebApi/ShipService/ClearShip", League = true)]
    private static Reply Clear(Player player, int saveIndex)
    {
        Player owner = Chosen(player, saveIndex);
        foreach (OvMainRoom room in owner.All<OvMainRoom>().Where(room => room.ServerRoomStatus != RoomStatus.Inventory))
            Works.Store(owner, room);
        return Show(owner);
    }

    /// <summary>
    /// The pattern reads as (1 to 10) or Recommended, so 0 and 11 are refused unless one of them is
    /// the recommended index.
    /// </summary>
    private static Player Chosen(Player player, int saveIndex) => saveIndex is > 0 and <= Most or Recommended
        ? player.WithLayout(player.League, saveIndex) : throw new Refusal("There is no such layout.");

    private static Reply Show(Player player) => new Reply(player.Ship).With("Researches", player.All<OvResearch>());
}
