using Orvane.Model.Rules.Ships;
using ShipReport = Orvane.Model.Shared.BattleReports.BattleReport.ShipReport;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>What has decided a fight, by the battle's report. What both ships have suffered alike has decided nothing.</summary>
public static class FightCause
{
    /// <summary>
    /// The share from which on something decides a fight: of its time for what is empty or broken, and of all shots, crew or hull.
    /// </summary>
    private const double Much = 0.25, Most = 0.5;

    /// <summary>How many times as much of it the loser must have suffered as the winner.</summary>
    private const double Clearly = 1.25;

    private const string AtRest = "One of your weapons was under construction. It fires once it is finished.",
        TheirsAtRest = "One of their weapons was under construction.";

    /// <summary>Possible causes, the plainest first. The first one that holds for the loser and the winner is told.</summary>
    private static readonly (Func<ShipReport, ShipReport, int, bool> Holds, string IfLost, string IfWon)[] causes =
    [
        (static (lost, _, _) => lost.missileReports.Count == 0 && !lost.roomReports.Values.Any(IsWeapon),
            "There was no weapon aboard your ship.", "There was no weapon aboard their ship."),
        (static (lost, _, _) => lost.missileReports.Count == 0 && HasOneAtRest(IsWeapon, lost), AtRest, TheirsAtRest),
        (static (lost, _, _) => lost.missileReports.Count == 0,
            "Your weapons never fired. They need power, and cannons need charges.", "Their weapons never fired."),
        (static (lost, won, frames) => HasEmptyWeapon(lost, frames) && !HasEmptyWeapon(won, frames),
            "One of your weapons was empty. You can fill it at home.", "One of their weapons was empty."),
        (static (lost, _, _) => Crew(lost).Any() && Crew(lost).All(static member => member.isDead),
            "Your whole crew has fallen.", "Their whole crew has fallen."),
        (static (lost, _, _) => lost.currentShipHp <= 0 && lost.hullDamage < Most * lost.maxShipHp,
            "Your hull was damaged before. Repair it first.", "Their hull was damaged before."),
        (static (lost, won, frames) => IsBrokenLonger(IsReactor, lost, won, frames),
            "Your reactor was broken too long, and power ran short. Somebody in it repairs it.", "You have kept their reactor broken."),
        (static (lost, won, frames) => IsBrokenLonger(IsWeapon, lost, won, frames),
            "Your weapons were broken too long. Break theirs first: AIM, or order \"Random Enemy Weapon\".",
            "You have kept their weapons broken."),
        (static (lost, won, _) => HasOneAtRest(IsWeapon, lost) && !HasOneAtRest(IsWeapon, won), AtRest, TheirsAtRest),
        (static (lost, won, _) => HasOneAtRest(IsShield, lost) && !HasOneAtRest(IsShield, won),
            "One of your shields was under construction. It stops shots once it is finished.",
            "One of their shields was under construction."),
        (static (lost, won, _) => HasSilentWeapon(lost) && !HasSilentWeapon(won),
            "One of your weapons never fired. It needs power, and orders that find a target.", "One of their weapons never fired."),
        // Once a captain has moved some, orders about power rest.
        (static (lost, won, frames) => HasUnpoweredWeapon(lost, frames) && !HasUnpoweredWeapon(won, frames) && lost.hasMovedPower,
            "One of your weapons had no power for long. Give it some in the fight.",
            "One of their weapons had no power for long."),
        (static (lost, won, frames) => HasUnpoweredWeapon(lost, frames) && !HasUnpoweredWeapon(won, frames),
            "One of your weapons had no power for long. Somebody in a reactor keeps it whole, and upgraded ones make more.",
            "One of their weapons had no power for long."),
        (static (lost, won, _) => Dodged(won, lost) > Most && Dodged(won, lost) > Clearly * Dodged(lost, won),
            "They dodged most of your shots. Engines let ships dodge.", "You have dodged most of their shots."),
        (static (lost, won, _) => Held(lost) > Most && Held(lost) > Clearly * Held(won),
            "Their shield has held most of your shots. Rockets fly through it.", "Your shield has held most of their shots."),
        (static (lost, won, _) => won.missileReports.Count > Clearly * lost.missileReports.Count,
            "They fired much more often. Power and somebody at each weapon help. Lasers load faster than rockets.",
            "You fired much more often than they did."),
        (static (lost, won, _) => Fallen(lost) > Most && Fallen(lost) > Clearly * Fallen(won),
            "Most of your crew has fallen. Whoever is weak is safer elsewhere.", "Most of their crew has fallen."),
        (static (lost, won, _) => Strength(lost) > 0 && Strength(won) > Clearly * Strength(lost),
            "Each of their shots did more than yours. Upgraded weapons hit harder.", "Each of your shots did more than theirs."),
    ];

    /// <summary>Null when the report knows nothing of the ship.</summary>
    public static string? Of(BattleReport? report, int ownShipId, bool hasWon, bool couldAim = true)
    {
        if (report?.GetShipReport(ownShipId) is not { } own) return null;
        ShipReport other = own == report.attackingShipReport ? report.defendingShipReport : report.attackingShipReport;
        (ShipReport lost, ShipReport won) = hasWon ? (other, own) : (own, other);
        (_, string ifLost, string ifWon) = Array.Find(causes, cause => cause.Holds(lost, won, report.lastFrame));
        bool isHitHarder = lost.hullDamage > won.hullDamage;
        if (hasWon)
            return ifWon ?? (isHitHarder ? "You have hit their hull harder than they hit yours." : "Your hull has held out longer.");
        // Nobody aims for a ship that is attacked while its captain is away.
        return ifLost ?? (couldAim && own.manualCommandCount == 0 && own == report.attackingShipReport
            ? "Your weapons chose their targets themselves. AIM them all at one, and it breaks."
            : isHitHarder ? "They have hit your hull harder than you hit theirs." : "Their hull has held out longer.");
    }

    private static bool HasEmptyWeapon(ShipReport ship, int frames) =>
        ship.roomReports.Values.Any(room => IsWeapon(room) && room.emptyFrames > Much * frames);

    private static bool HasUnpoweredWeapon(ShipReport ship, int frames) =>
        ship.roomReports.Values.Any(room => IsWeapon(room) && room.unpoweredFrames > Much * frames);

    /// <summary>One that was broken had no chance, and a superweapon may charge for longer than the fight lasts.</summary>
    private static bool HasSilentWeapon(ShipReport ship) => ship.roomReports.Values.Any(static room => IsWeapon(room) && room is
        { activations: 0, restingFrames: 0, brokenFrames: 0, roomCategory: not (int)CategoryType.Superweapon });

    private static bool HasOneAtRest(Func<ShipReport.RoomReport, bool> isOne, ShipReport ship) =>
        ship.roomReports.Values.Any(room => isOne(room) && room.restingFrames > 0);

    private static bool IsWeapon(ShipReport.RoomReport room) =>
        !room.isStored && CategoryType.Weapon.Includes((CategoryType)room.roomCategory);

    private static bool IsShield(ShipReport.RoomReport room) => room.roomType == (int)RoomType.Shield;

    private static bool IsReactor(ShipReport.RoomReport room) => room.roomType == (int)RoomType.Reactor;

    private static bool IsBrokenLonger(Func<ShipReport.RoomReport, bool> isOne, ShipReport ship, ShipReport other, int frames) =>
        Broken(ship, isOne) > Much * frames && Broken(ship, isOne) > Clearly * Broken(other, isOne);

    /// <summary>How long such a room of the ship was broken, on average, in frames.</summary>
    private static double Broken(ShipReport ship, Func<ShipReport.RoomReport, bool> isOne) =>
        ship.roomReports.Values.Where(isOne).Select(static room => (double)room.brokenFrames).DefaultIfEmpty().Average();

    private static double Dodged(ShipReport target, ShipReport shooter) =>
        shooter.missileReports.Count == 0 ? 0 : (double)target.missileDodges / shooter.missileReports.Count;

    /// <summary>The part of the ship's shots that the other one's shield has held, however much each took from it.</summary>
    private static double Held(ShipReport shooter) =>
        shooter.missileReports.Values.Select(static shot => shot.hitShield ? 1d : 0).DefaultIfEmpty().Average();

    /// <summary>What a shot does, of those that do something to the other ship.</summary>
    private static double Strength(ShipReport shooter) =>
        shooter.missileReports.Values.Select(static shot => shot.dealtHp).Where(static dealt => dealt > 0).DefaultIfEmpty().Average();

    private static double Fallen(ShipReport ship) => Crew(ship).Select(static member => member.isDead ? 1d : 0).DefaultIfEmpty().Average();

    private static IEnumerable<ShipReport.CharacterReport> Crew(ShipReport ship) =>
        ship.characterReports.Values.Where(static member => member is { isAndroid: false, isInReserve: false });
}
