using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Battle;

/// <summary>One thing that a battle brings.</summary>
/// <param name="Entry">What the battle itself is about.</param>
/// <param name="Bonus">What the captain's league adds.</param>
/// <param name="ForMembers">What members get on top.</param>
public sealed record Spoil(OvResourceGroup Entry, int Bonus, int ForMembers)
{
    public CurrencyType Type => Entry.resourceType;

    public OvResourceGroup Whole(bool isMember) =>
        new(Entry) { quantity = Entry.quantity + Bonus + (isMember ? ForMembers : 0) };

    /// <summary>What of it comes aboard: minerals and gas as far as the stores go, anything else in any case.</summary>
    public Spoil Aboard(OvShip ship) => Type switch
    {
        CurrencyType.Mineral => Within(StoreRooms.PlaceFor(ship, ItemType.Mineral)),
        CurrencyType.Gas => Within(StoreRooms.PlaceFor(ship, ItemType.Gas)),
        _ => this,
    };

    /// <summary>What of it is lost for want of place.</summary>
    public OvResourceGroup Missed(OvShip ship, bool isMember) =>
        new(Entry) { quantity = Whole(isMember).quantity - Aboard(ship).Whole(isMember).quantity };

    private Spoil Within(int place)
    {
        int entry = Math.Min(Entry.quantity, place);
        int bonus = Math.Min(Bonus, place - entry);
        return new(new(Entry) { quantity = entry }, bonus, Math.Min(ForMembers, place - entry - bonus));
    }
}
