using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Deeds;

/// <summary>Somebody of the crew leaves, for good or for a while.</summary>
public static class CrewTolls
{
    /// <summary>Whoever goes for good takes along all that they have learned.</summary>
    public static Toll Lose(OvCharacter member) => new() { Goes = Describe(member), IsFinal = true };

    public static Toll Fire(OvShip ship, OvCharacter member) => Lose(member) with
    {
        Wasted = ShipTolls.Overflow(ship, CrewGrowth.Refund(member.CharacterDesign?.Rarity ?? Rarity.None)),
    };

    /// <summary>A lounge keeps no more DNA than it has room for.</summary>
    public static Toll Retire(OvCharacter member, OvRoom lounge)
    {
        int lost = lounge.CapacityUsed + DnaPoints.Of(member.CharacterDesign!.Rarity) - lounge.RoomDesign!.Capacity;
        return Lose(member) with
        {
            Wasted = lost > 0
                ? Lookups.Current.Translate(
                    "WARNING: {0} DNA points will be lost from blending this crew as maximum capacity is reached.", lost) : null,
        };
    }

    /// <summary>Two veterans make room for somebody better, who begins anew.</summary>
    public static Toll Merge(CrewPair pair, bool isCopy = false)
    {
        int learned = pair.First.TrainingUsed + pair.Second.TrainingUsed;
        return Teach(isCopy) with
        {
            Wasted = learned > 0 ? Lookups.Current.Translate("{0:# point|# points} of training go with them.", learned) : null,
            IsFinal = true,
        };
    }

    /// <summary>What is taught to a copy of the crew stays with that copy.</summary>
    public static Toll Teach(bool isCopy) => new()
    {
        Binds = isCopy ? Lookups.Current.Translate("The crew here are copies. Those at home learn nothing, though you pay from home.") : null,
    };

    /// <summary>A lesson out of a book, for somebody who may have no room for all of it beside what they are learning in the gym.</summary>
    public static Toll Learn(OvCharacter member, TrainingDesign lesson)
    {
        int underway = member.TrainingDesign?.HighestGain ?? 0;
        if (underway + lesson.HighestGain <= member.TrainingLeft) return new();
        string room = Lookups.Current.Translate("{0} has room for {1:# more point|# more points} of training. This can teach up to {2}.",
            member.CharacterName, member.TrainingLeft, lesson.HighestGain);
        return new()
        {
            Wasted = underway == 0 ? room : $"{room} {Lookups.Current.Translate("The lesson in the gym can teach up to {0}.", underway)}",
        };
    }

    /// <summary>Somebody leaves the gym before the end of a lesson, with what they have learned until then.</summary>
    public static Toll StopTraining(TrainingDesign lesson) => new()
    {
        Comes = CurrencyNames.List(GymRules.Refund(lesson)) is { Length: > 0 } back
            ? Lookups.Current.Translate("You get {0} back.", back) : null,
        IsFinal = true,
    };

    /// <summary>The fleet has them for a day.</summary>
    public static Toll Lend(OvCharacter member) => new()
    {
        Binds = Lookups.Current.Translate("Until then you do without {0}. Afterwards they wait beside the shop.", member.CharacterName),
    };

    /// <summary>Somebody new. Whoever finds no bunk can't work yet.</summary>
    public static Toll Hire(OvMainShip ship) => new()
    {
        Binds = CrewPlaces.BunkFor(ship, new() { ShipId = ship.ShipId, OwnerShipId = ship.ShipId }) == null ? NoBunk(ship) : null,
    };

    /// <summary>The same, where the price goes by the number of people.</summary>
    public static Toll HireAtPrice(OvMainShip ship) =>
        Hire(ship) with { Goes = Lookups.Current.Translate("The more people you have, the dearer the next.") };

    /// <summary>Where newcomers are who find the ship full, and how they come aboard later.</summary>
    public static string NoBunk(OvShip ship) => CrewPlaces.TellOfBunks(ship) ?? Lookups.Current.Translate(
        ship.TotalOwnedCrewOnShip < ship.CrewCapacity
            ? "The bunk room is full or being worked on, so they wait beside the shop. Drag them to any other room."
            : "No bunk is free, so they wait beside the shop. Drag them aboard once there is one.");

    private static string Describe(OvCharacter member)
    {
        Lookups game = Lookups.Current;
        string rarity = game.Translate($"{member.CharacterDesign?.Rarity}");
        return member.TrainingUsed > 0
            ? game.Translate("Rarity: {0}. Level {1}, with {2:# point|# points} of training.", rarity, member.Level, member.TrainingUsed)
            : game.Translate("Rarity: {0}. Level {1}.", rarity, member.Level);
    }
}
