using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Finds somebody to fight: about as strong, in a ship that the player hasn't met today, and as famous as can be. How strong a player is,
/// their battles tell: whoever wins looks higher up the next time, and whoever loses further down. So everybody wins two battles of three,
/// whatever their ship and however they command it.
/// </summary>
internal static class Matchmaking
{
    private const int PlacesForWin = 1, PlacesForDefeat = 2, Near = 5, Choice = 3;

    /// <summary>Nobody stands above the strongest. Whoever beats them makes all others train, by so many levels at most.</summary>
    private const int MostTraining = 12;

    /// <param name="level">Given where only the ship counts, and not the player's battles.</param>
    /// <param name="division">Given where fleets fight those of their division. Others come when nobody of it is left.</param>
    public static int Find(Player player, int? level = null, int? division = null)
    {
        World world = player.World;
        Encounters met = Encounters.Of(player);
        IEnumerable<OvUser> others = NearestFirst(player);
        if (level != null) others = others.OrderBy(other => Math.Abs(LevelOf(world, other) - level.Value));
        others = others.Where(other => !met.UserIds.Contains(other.Id) && CanBeMet(player, other.Id));
        OvUser[] near =
            [.. others.Where(other => division != null && FleetBoards.DivisionOf(world, other.AllianceId) == division).Take(Near)];
        if (near.Length == 0) near = [.. others.Take(Near)];
        if (near.Length == 0) throw new Refusal("Nobody is out there whom you could fight. Your missions are.");
        OvUser[] fresh = Array.FindAll(near, other => met.Day != player.Now.Date || !met.ShipIds.Contains(ShipOf(player, other.Id)));
        if (fresh.Length > 0) near = fresh;
        // Against somebody with far fewer trophies there is little to win and much to lose.
        int trophies = player.Get<OvUser>().Trophy;
        near = [.. near.OrderBy(other => Math.Abs(other.Trophy - trophies)).Take(Choice)];
        int found = near[world.BattleLuck.Next(near.Length)].Id;
        met.Add(found, ShipOf(player, found), player.Now.Date);
        player.Save(met);
        return found;
    }

    /// <summary>Captains who could be fought, those of the player's strength first.</summary>
    /// <param name="shift">So many places above the player's; less than 0 for weaker ones.</param>
    public static IEnumerable<OvUser> NearestFirst(Player player, int shift = 0)
    {
        OvUser[] others = WeakestFirst(player);
        int place = PlaceOf(player, others) + shift;
        return others.Index().OrderBy(other => Math.Abs(other.Index - place)).Select(static other => other.Item);
    }

    /// <summary>The next opponent is looked for where this battle leads. Whoever has fled has met somebody too strong.</summary>
    public static void Follow(Player player, OutcomeType outcome)
    {
        int change = outcome switch { OutcomeType.AttackerWon => PlacesForWin, OutcomeType.Draw => 0, _ => -PlacesForDefeat };
        Encounters met = Encounters.Of(player);
        OvUser[] others = WeakestFirst(player);
        int top = others.Length - 1;
        int place = Math.Min(PlaceOf(player, others), top) + met.Training + change;
        // A 0 would be read as none, and whoever always loses would begin anew with stronger ones.
        met.Place = Math.Max(1, Math.Min(place, top));
        met.Training = Math.Clamp(place - top, 0, MostTraining);
        player.Save(met);
    }

    /// <summary>A new hull looks higher up at once. Whoever comes rarely would beat far smaller ships for months.</summary>
    public static void Rise(Player player)
    {
        Encounters met = Encounters.Of(player);
        int level = player.Ship.ShipDesign!.ShipLevel - 1;
        int lowest = WeakestFirst(player).Count(other => LevelOf(player.World, other) < level);
        if (met.Place is not { } place || place >= lowest) return;
        met.Place = lowest;
        player.Save(met);
    }

    /// <summary>The ready-made ship that a neighbor flies in the player's game; 0 for other players.</summary>
    private static int ShipOf(Player player, int userId) => People.CaptainOf(player.World, userId) is { } captain
        ? NeighborShips.Of(player.World, captain, Encounters.TrainingFor(player)).ShipId : 0;

    public static int LevelOf(World world, int userId) => LevelOf(world, People.Find(world, userId)!);

    private static int LevelOf(World world, OvUser captain) => world.Get<ShipDesign>(captain.ShipDesignId).ShipLevel;

    /// <summary>The larger ship is the stronger one, of equal ones the more famous captain's. Nobody fights their own fleet.</summary>
    private static OvUser[] WeakestFirst(Player player)
    {
        OvUser own = player.Get<OvUser>();
        return
        [
            .. People.All(player.World).Where(other =>
                    other.ShipDesignId != 0 && other.Id != own.Id && (other.AllianceId == 0 || other.AllianceId != own.AllianceId)
                    && (player.World.Options.PlayersMeet || People.IsNeighbor(player.World, other.Id)))
                .OrderBy(other => LevelOf(player.World, other)).ThenBy(static other => other.Trophy),
        ];
    }

    /// <summary>Who hasn't fought yet stands where their ship and their fame tell.</summary>
    private static int PlaceOf(Player player, OvUser[] others)
    {
        if (Encounters.Of(player).Place is { } place) return place;
        OvUser own = player.Get<OvUser>();
        int level = player.Ship.ShipDesign!.ShipLevel;
        return others.Count(other => (LevelOf(player.World, other), other.Trophy).CompareTo((level, own.Trophy)) < 0);
    }

    /// <summary>In the league nobody meets a neighbor whom it doesn't take.</summary>
    private static bool CanBeMet(Player player, int userId) => People.IsNeighbor(player.World, userId)
        ? player.League == 0 || Ladder.HomeOf(player.World, userId) > 0
        : RestOf(player.World, userId) <= TimeSpan.Zero;

    /// <summary>
    /// How long nobody but an avenger fights a captain who has lost a battle a short while ago, or uses a spell of quiet.
    /// </summary>
    public static TimeSpan RestOf(World world, int userId) =>
        People.IsNeighbor(world, userId) || world.Player(userId).All<OvShip>().FirstOrDefault() is not { } ship
            ? TimeSpan.Zero : ship.ImmunityDate - world.CurrentTime;
}
