using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Finds somebody to fight: about as strong, about as famous, and not whom the player has just met.</summary>
internal static class Matchmaking
{
    /// <summary>
    /// Each level that another ship is ahead counts as much as so many trophies. Smaller ones are no easier where their captains are as
    /// famous: the first days of a new hull are hard enough.
    /// </summary>
    private const int TrophiesForLevel = 400;

    private const int Choice = 5;

    /// <summary>
    /// Fame lags behind what a captain can do. Of so many battles before, each that was won more than lost counts as so many trophies.
    /// </summary>
    private const int BattlesThatTell = 10, TrophiesForWin = 60;

    /// <param name="level">Given where only the ship counts, and not the fame.</param>
    /// <param name="division">Given where fleets fight those of their division. Others come when nobody of it is left.</param>
    public static int Find(Player player, int? level = null, int? division = null)
    {
        World world = player.World;
        OvUser own = player.Get<OvUser>();
        Encounters met = player.All<Encounters>().FirstOrDefault() ?? new();
        IEnumerable<OvUser> others = NearestFirst(player, People.All(world));
        if (level != null) others = others.OrderBy(other => Math.Abs(LevelOf(world, other) - level.Value));
        others = others.Where(other => other.Id != own.Id && !met.UserIds.Contains(other.Id) && CanBeMet(world, other.Id));
        OvUser[] near =
            [.. others.Where(other => division != null && FleetBoards.DivisionOf(world, other.AllianceId) == division).Take(Choice)];
        if (near.Length == 0) near = [.. others.Take(Choice)];
        if (near.Length == 0) throw new Refusal("Nobody is out there whom you could fight. Your missions are.");
        int found = near[world.BattleLuck.Next(near.Length)].Id;
        met.Add(found);
        player.Save(met);
        return found;
    }

    /// <summary>Captains who could be fought, the ones most like the player first. Nobody fights their own fleet.</summary>
    public static IEnumerable<OvUser> NearestFirst(Player player, IEnumerable<OvUser> others)
    {
        World world = player.World;
        OvUser own = player.Get<OvUser>();
        int level = player.Ship.ShipDesign!.ShipLevel;
        int skill = own.Trophy + TrophiesForWin * player.All<OvBattle>()
            .Where(battle => battle.BattleType == BattleType.PVP && battle.AttackingUserId == own.Id)
            .OrderByDescending(static battle => battle.BattleEndDate).Take(BattlesThatTell)
            .Sum(static battle => battle.OutcomeType switch { OutcomeType.AttackerWon => 1, OutcomeType.DefenderWon => -1, _ => 0 });
        return others.Where(other => other.ShipDesignId != 0 && (other.AllianceId == 0 || other.AllianceId != own.AllianceId))
            .OrderBy(other =>
                Math.Abs(other.Trophy - skill)
                + TrophiesForLevel * Math.Max(0, LevelOf(world, other) - level));
    }

    public static int LevelOf(World world, int userId) => LevelOf(world, People.Find(world, userId)!);

    private static int LevelOf(World world, OvUser captain) => world.Get<ShipDesign>(captain.ShipDesignId).ShipLevel;

    private static bool CanBeMet(World world, int userId) =>
        People.IsNeighbor(world, userId) || world.Options.PlayersMeet && RestOf(world, userId) <= TimeSpan.Zero;

    /// <summary>How long nobody fights a captain who has lost a battle a short while ago, or uses a spell of quiet.</summary>
    public static TimeSpan RestOf(World world, int userId) =>
        People.IsNeighbor(world, userId) || world.Player(userId).All<OvShip>().FirstOrDefault() is not { } ship
            ? TimeSpan.Zero : ship.ImmunityDate - world.CurrentTime;
}
