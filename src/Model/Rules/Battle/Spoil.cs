using Orvane.Model.Records.Rewards;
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
}
