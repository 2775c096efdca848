using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>A second ship like that of a player, with all that is aboard: for the games of the league, where it can be changed.</summary>
internal sealed class ShipCopy(Player from, Player to)
{
    // The numbers of the copies, by those of what they are like.
    private readonly Dictionary<int, int> items = [], rooms = [];
    private int shipId;

    public void Make()
    {
        shipId = Again(from.Get<OvShip>(), static copy =>
        {
            copy.ShipId = copy.UpgradeShipDesignId = 0;
            copy.ImmunityDate = default;
        }).ShipId;
        foreach (OvMainItem item in from.All<OvMainItem>().Where(static item => !Player.IsOfPurse(item)))
            items[item.ItemId] = Stow(item).ItemId;
        foreach (OvMainRoom room in from.All<OvMainRoom>()) rooms[room.RoomId] = Build(room).RoomId;
        // Guests belong to somebody else.
        foreach (OvMainCharacter member in from.All<OvMainCharacter>().Where(static member => !member.IsBorrowedCrew)) Hire(member);
        // It goes into each fight whole, whatever has happened to the other one.
        OvShip ship = to.Get<OvShip>();
        ship.Hp = to.Ship.MaxHp / 100;
        to.Save(ship);
    }

    private OvMainItem Stow(OvMainItem item) => Again(item, copy =>
    {
        copy.ItemId = 0;
        copy.ShipId = shipId;
    });

    private OvMainRoom Build(OvMainRoom room)
    {
        OvMainRoom second = Again(room, copy =>
        {
            copy.RoomId = 0;
            copy.ShipId = shipId;
            copy.ModuleItemIds = CopiesOf(room.ModuleItemIds);
            copy.RoomActions = [];
            // What a battle has left at home is taken up there.
            copy.SalvageString = "";
            // What is being built at home stands here: calling it off would pay twice.
            if (copy.ServerRoomStatus is RoomStatus.Building or RoomStatus.Upgrading && copy.UpgradeToRoomDesign is { } goal)
                RoomWorks.Finish(copy, goal, to.Now);
        });
        Shipyard.Order(to, second, room.RoomActions.Select(static line => (line.ConditionTypeId, line.ActionTypeId)));
        return second;
    }

    private void Hire(OvMainCharacter member)
    {
        OvMainCharacter second = Again(member, copy =>
        {
            copy.CharacterId = 0;
            copy.ShipId = shipId;
            copy.OwnerShipId = shipId;
            copy.DeploymentDate = GameDate.Origin;
            // Whoever is still to come out of a merge at home is here already: hurrying the copy would hurry nobody there.
            if (from.League == 0) copy.AvailableDate = GameDate.Origin;
            copy.RoomId = rooms.GetValueOrDefault(member.RoomId);
            copy.EquippedItemIds = CopiesOf(member.EquippedItemIds);
        });
        foreach (OvCharacterAction line in second.CharacterActions)
        {
            line.CharacterActionId = to.World.NextId();
            line.CharacterId = second.CharacterId;
        }
        to.Save(second);
        // The lesson goes on with the other one: calling it off here, too, would pay twice.
        TrainingAnswers.BreakOff(to, second);
    }

    private List<int> CopiesOf(List<int> ids) => [.. ids.Where(items.ContainsKey).Select(id => items[id])];

    private T Again<T>(T record, Action<T> change) where T : OvObject
    {
        T copy = record.Copy();
        change(copy);
        return to.Save(copy);
    }
}
