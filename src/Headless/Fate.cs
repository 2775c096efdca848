/*
 * Changes a player's holdings at random, straight through the player's own methods and records, to
 * imitate events that no request of their game caused. Each entry of one table is such a change,
 * and the two Strike methods run one of them, either by its number or drawn by the dice. The same
 * Random also sets the amounts and picks the designs, so an equal seed repeats a run only while
 * the table and the player's holdings are equal too.
 */
using Orvane.LocalServer;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Headless;

/// <summary>What happens to players without their game's doing.</summary>
public static class Fate
{
    private const int Fortune = 10_000_000, SmallFortune = 5000;

    /// <summary>
    /// An entry's place is its number for Strike, so inserting or reordering changes what a given
    /// number or seed does. Upper bounds of Next are exclusive: Next(1, 9) gives 1 to 8. Gas is
    /// capped by what is in store, so at zero the payment is zero.
    /// </summary>
    private static readonly Action<LocalServer.Player, Random>[] blows =
    [
        static (own, dice) => own.Receive(new(CurrencyType.Ridudiv, dice.Next(1, 9)), Rest.Comes),
        static (own, dice) => own.Receive(new(CurrencyType.Mineral, dice.Next(1, 99)), Rest.Comes),
        static (own, dice) => own.Pay(new(CurrencyType.Gas, Math.Min(own.Ship.TotalGas, dice.Next(1, 9)))),
        // Those who have nothing left see little of the game. What the stores can't hold is lost.
        static (own, _) =>
        {
            own.Receive(new(CurrencyType.Mineral, Fortune), Rest.Lost);
            own.Receive(new(CurrencyType.Gas, Fortune), Rest.Lost);
            own.Receive(new(CurrencyType.Ridudiv, SmallFortune), Rest.Lost);
        },
        static (own, dice) =>
            own.Receive(new(CurrencyType.Item, dice.Next(1, 3), Pick(own.All<OvMainItem>(), dice).ItemDesignId),
                Rest.Comes),
        static (own, dice) =>
            own.Receive(new(CurrencyType.Character, 1, Pick(own.All<OvMainCharacter>(), dice).CharacterDesignId),
                Rest.Comes),
        static (own, dice) =>
            own.Receive(new(CurrencyType.Room, 1, Pick(own.All<OvMainRoom>(), dice).RoomDesignId), Rest.Comes),
        static (own, dice) =>
        {
            OvMainCharacter member = Pick(own.All<OvMainCharacter>(), dice);
            member.Xp += 7;
            own.Save(member);
        },
        static (own, dice) =>
        {
            // Drawn from all designs before the check, so this blow may change nothing.
            ResearchDesign design = Pick([.. own.World.Tables.All<ResearchDesign>()], dice);
            // Better ammunition comes from the laboratory only, which exchanges what is in store.
            if (own.All<OvResearch>().Exists(known => known.ResearchDesignId == design.ResearchDesignId)
                || own.World.Tables.All<ItemDesign>().Any(item => item.RequiredResearchDesignId == design.ResearchDesignId)) return;
            own.Save(new OvResearch { ResearchDesignId = design.ResearchDesignId, ShipId = own.Ship.ShipId,
                ResearchState = ResearchState.Completed });
        },
        static (own, _) =>
        {
            // Only members with RoomId 0 can go, the last in the list first; without one nothing
            // happens.
            if (own.All<OvMainCharacter>().FindLast(static member => member.RoomId == 0) is { } stored) own.Delete(stored);
        },
        static (own, _) => own.Change(static user => user.Trophy += 3),
    ];

    /// <summary>So many different things can happen.</summary>
    public static int Blows => blows.Length;

    /// <summary>
    /// Takes 0 to Blows - 1; any other number throws.
    /// </summary>
    public static void Strike(LocalServer.Player player, Random dice, int blow) => blows[blow](player, dice);

    public static void Strike(LocalServer.Player player, Random dice) => blows[dice.Next(blows.Length)](player, dice);

    /// <summary>
    /// Needs a list that isn't empty: for a count of 0, Next gives 0 and the index throws.
    /// </summary>
    private static T Pick<T>(List<T> all, Random dice) => all[dice.Next(all.Count)];
}
