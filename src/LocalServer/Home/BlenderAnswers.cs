/*
 * Turns crew members into DNA points, held as a lounge's CapacityUsed, and spends those points on
 * items. Both requests fetch the room through Lounge, which refuses other types of room and those
 * in the inventory. Retire adds points and deletes the member; MakeItem takes points off and has
 * Stock.Make hand out the goods.
 */
using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Crew retires to a lounge, and what they knew becomes something useful.</summary>
internal static class BlenderAnswers
{
    private const string NotReady = "This room is not ready for them.";

    /// <summary>A lounge that is still being built has chairs already.</summary>
    [Serves("/CharacterService/BlendCharacter", Aboard = "roomId", Checksum = "clientDateTime roomId characterId key")]
    private static Reply Retire(Player player, int roomId, int characterId)
    {
        OvMainRoom lounge = Lounge(player, roomId);
        OvMainCharacter member = player.Get<OvMainCharacter>(characterId);
        if (CrewLeave.RefuseToRetire(player.Ship, member, lounge) is { } refusal) throw new Refusal(refusal.Message);
        // Points above the room's capacity are lost. With a capacity of 100, 95 held and 10
        // gained, the lounge ends at 100, and the member is deleted all the same.
        lounge.CapacityUsed = Math.Min(lounge.CapacityUsed + DnaPoints.Of(member.CharacterDesign!.Rarity), lounge.RoomDesign!.Capacity);
        lounge.BlendedCrews = [.. lounge.BlendedCrews, characterId];
        player.Delete(member);
        return new(player.Save(lounge));
    }

    /// <summary>The chairs are free again afterwards.</summary>
    [Serves("/CharacterService/RedeemItem2", Aboard = "roomId", Checksum = "clientDateTime roomId itemDesignId key")]
    private static Reply MakeItem(Player player, int roomId, int itemDesignId, int quantity)
    {
        OvMainRoom lounge = Lounge(player, roomId);
        if (!lounge.IsWorking) throw new Refusal(NotReady);
        ItemDesign design = player.World.Get<ItemDesign>(itemDesignId);
        if (!DnaPoints.CanMake(design) || quantity < 1)
            throw new Refusal("Nobody here knows how to make this.");
        // An overflow throws here. Unchecked, a huge quantity could wrap to a small or negative
        // price and pass the next test.
        int price = checked(DnaPoints.For(design.Rarity) * quantity);
        if (price > lounge.CapacityUsed) throw new Refusal("There is not enough DNA for this.");
        lounge.CapacityUsed -= price;
        // Only the list of retired members is emptied. Points beyond the price stay for a later
        // order.
        lounge.BlendedCrews = [];
        return new([player.Save(lounge), .. Stock.Make(player, design, quantity)]);
    }

    private static OvMainRoom Lounge(Player player, int roomId) =>
        player.Get<OvMainRoom>(roomId) is { RoomDesign.RoomType: RoomType.Recycling, RoomStatus: not RoomStatus.Inventory } lounge
            ? lounge : throw new Refusal(NotReady);
}
