using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The saved ships of the regional league. Each reply is the ship in use afterwards.</summary>
internal static class LayoutAnswers
{
    private const int Most = 10;

    [Serves("/ShipService/UseSaveIndex", League = true)]
    private static Reply Use(Player player, int saveIndex) => Show(Chosen(player, saveIndex));

    /// <summary>All rooms go into the store, and the crew into the lounge.</summary>
    [Serves("/ShipService/ClearShip", League = true)]
    private static Reply Clear(Player player, int saveIndex)
    {
        Player owner = Chosen(player, saveIndex);
        foreach (OvMainRoom room in owner.All<OvMainRoom>().Where(room => room.ServerRoomStatus != RoomStatus.Inventory)) Works.Store(owner, room);
        return Show(owner);
    }

    private static Player Chosen(Player player, int saveIndex) => player.League > 0 && saveIndex is > 0 and <= Most
        ? player.WithLayout(player.League, saveIndex) : throw new Refusal("There is no such layout.");

    private static Reply Show(Player player) => new Reply(player.Ship).With("Researches", player.All<OvResearch>());
}
