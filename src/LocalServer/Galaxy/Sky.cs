using Orvane.Model.Designs.Galaxy;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// What comes and goes on a player's map: rocks, strays, merchants. All of it follows from the date, so the sky has gone on while
/// nobody looked, and everybody who can go to the same places meets the same ships there.
/// </summary>
internal static class Sky
{
    /// <summary>Whoever has beaten a ship has this long to fetch what it left.</summary>
    private static readonly TimeSpan keeping = TimeSpan.FromDays(2);

    private static readonly TimeSpan longestFight = TimeSpan.FromMinutes(30), longestWait = TimeSpan.FromDays(366);

    /// <summary>Brings the map up to now. Once an answer, before anybody sees a marker.</summary>
    public static void CatchUp(Player player)
    {
        if (player.League > 0 || player.IsStarbase || player.ShipIfAny == null || player.World.Find<OvUser>(player.Id) == null) return;
        foreach (OvSystemMarker marker in player.All<OvSystemMarker>())
        {
            if (marker.IsExpired && Booking.IsFoughtOver(player, marker)) continue;
            if (marker.IsExpired)
            {
                player.Delete(marker);
                if (marker.RewardString is { Length: > 0 } gift && IsWon(marker))
                    Inbox.Deliver(player, $"\"{marker.Title}\": it is still yours.", gift);
            }
            else if (Sail(player, marker)) player.Save(marker);
        }
        List<SkyTurn> turns = player.All<SkyTurn>();
        foreach (StarSystemMarkerGenerator generator in player.World.Tables.All<StarSystemMarkerGenerator>())
        {
            bool isAtWork = generator.GenerationInterval > 0 && player.Now >= generator.StartDate && player.Now <= generator.EndDate
                && player.Meets(generator.RequirementString);
            if (isAtWork) Generate(player, generator, turns);
        }
    }

    /// <summary>Makes the markers of all turns since the last one, without those that newer ones would have replaced.</summary>
    private static void Generate(Player player, StarSystemMarkerGenerator generator, List<SkyTurn> turns)
    {
        int now = TurnOf(generator, player.Now);
        int oldest = now - generator.MaxActiveMarkers;
        SkyTurn turn = turns.Find(turn => turn.GeneratorId == generator.StarSystemMarkerGeneratorId)
            ?? new() { GeneratorId = generator.StarSystemMarkerGeneratorId, Number = oldest };
        if (turn.Number == now) return;
        if (turn.Number > now)
        {
            // A clock was put back, and nothing comes twice until the player is heard of again. But turns that were shorter when last seen
            // would stay away for years.
            if ((double)(turn.Number - now) * generator.GenerationInterval < longestWait.TotalSeconds) return;
            turn.Number = oldest;
        }
        for (int number = Math.Max(turn.Number, oldest) + 1; number <= now; number++)
            for (int i = 0; i < generator.NumberOfMarkers; i++)
            {
                if (Create(player, generator, number, i) is { } marker) player.Save(marker);
            }
        turn.Number = now;
        player.Save(turn);
    }

    /// <summary>The clock ran ahead and is right again: nobody waits until it comes there once more for the next ones.</summary>
    public static void TurnBack(Player player)
    {
        foreach (SkyTurn turn in player.All<SkyTurn>())
        {
            if (player.World.Tables.Find<StarSystemMarkerGenerator>(turn.GeneratorId) is not { GenerationInterval: > 0 } generator)
                continue;
            turn.Number = Math.Min(turn.Number, TurnOf(generator, player.Now));
            player.Save(turn);
        }
    }

    private static int TurnOf(StarSystemMarkerGenerator generator, DateTime now) =>
        (int)((now - generator.StartDate).TotalSeconds / generator.GenerationInterval);

    /// <summary>The player has chosen another language.</summary>
    public static void Rename(Player player)
    {
        foreach (OvSystemMarker marker in player.All<OvSystemMarker>())
        {
            if (player.World.Tables.Find<StarSystemMarkerGenerator>(marker.MarkerDesignId) is not { } generator) continue;
            marker.Title = player.Say(generator.Title);
            marker.Description = player.Say(generator.Description);
            player.Save(marker);
        }
    }

    /// <summary>Whoever is attacked doesn't leave the map before that has ended.</summary>
    public static void Hold(Player player, OvSystemMarker marker)
    {
        if (marker.ExpiryDate >= player.Now + longestFight) return;
        marker.ExpiryDate = player.Now + longestFight;
        player.Save(marker);
    }

    /// <summary>
    /// A fight against it is over. A fleet has one ship less, and a hull whose damage lasts is left as it is. Once nothing is left, the
    /// reward waits.
    /// </summary>
    public static void Wear(Player player, OvSystemMarker marker, BattleVerdict verdict)
    {
        bool isWon = verdict.Outcome == OutcomeType.AttackerWon;
        bool lasts = marker.CompletionValueType == CompletionValueType.Hp;
        if (isWon && (lasts || marker.CompletionValueRemaining <= 1))
        {
            marker.CompletionValueRemaining = 0;
            Complete(player, marker);
        }
        else if (isWon || lasts)
        {
            int left = marker.CompletionValueRemaining;
            marker.CompletionValueRemaining = lasts ? Math.Clamp((int)Math.Ceiling(verdict.DefendingHp), 1, left) : left - 1;
            marker.LastUpdateDate = player.Now;
            player.Save(marker);
        }
    }

    /// <summary>The ship is beaten, or the work done: from now on its reward waits.</summary>
    public static void Complete(Player player, OvSystemMarker marker)
    {
        marker.CompletionDate = marker.LastUpdateDate = player.Now;
        marker.ExpiryDate = player.Now + keeping;
        if (marker.IsGalaxyShipMarker) Stop(marker, player.Berth() ?? marker.NextStarSystemId, player.Now);
        player.Save(marker);
    }

    /// <summary>Its reward waits for the player, and comes by letter if they don't fetch it.</summary>
    public static bool IsWon(OvSystemMarker marker) => marker.ExpiryDate == marker.CompletionDate + keeping;

    /// <summary>Ends the ship's journey there, also one that was still to come.</summary>
    private static void Stop(OvSystemMarker ship, int place, DateTime now)
    {
        ship.OriginStarSystemId = ship.OriginNextStarSystemId = place;
        ship.FromStarSystemId = ship.NextStarSystemId = ship.DestinationStarSystemId = place;
        ship.OriginalStarSystemArrivalDate = ship.TravelStartDate = now;
    }

    /// <summary>Null when there is no place for the marker, or its time is over.</summary>
    private static OvSystemMarker? Create(Player player, StarSystemMarkerGenerator generator, int turn, int number)
    {
        DateTime begin = generator.StartDate.AddSeconds((double)turn * generator.GenerationInterval);
        int all = generator.GenerationInterval * generator.MaxActiveMarkers;
        bool isWork = generator.MarkerType == MarkerType.Mining;
        OvSystemMarker marker = new()
        {
            MarkerDesignId = generator.StarSystemMarkerGeneratorId,
            MarkerType = generator.MarkerType,
            MovementType = generator.MovementType,
            MarkerFlags = generator.MarkerFlags,
            Title = player.Say(generator.Title),
            Description = player.Say(generator.Description),
            SpriteId = generator.SpriteId ?? 0,
            MetadataString = generator.Metadata,
            CostString = generator.CostString,
            RewardString = generator.RewardString,
            ShipIds = [.. generator.ShipIds.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)],
            CompletionValueType = generator.CompletionValueType,
            CompletionOriginalValue = generator.CompletionOriginalValue,
            CompletionValueRemaining = generator.CompletionOriginalValue,
            RequirementString = generator.MarkerRequirementString,
            TravelTimeMultiplier = generator.TravelTimeMultiplier,
            CompletionDate = isWork ? begin.AddSeconds(generator.MarkerDuration) : default,
            ExpiryDate = begin.AddSeconds(isWork ? all : Math.Min(generator.MarkerDuration, all)),
            LastUpdateDate = player.Now,
        };
        int[] places = [.. Open(player,
            generator.StarSystemId is { } only
                ? [only] : player.World.Tables.All<StarSystemDesign>().Select(system => system.StarSystemId))];
        if (marker.ExpiryDate <= player.Now || places.Length == 0) return null;
        int place = places[Almanac.Draw(places.Length, generator.StarSystemMarkerGeneratorId, turn, number)];
        Stop(marker, place, begin);
        Sail(player, marker);
        return marker;
    }

    /// <summary>
    /// Ships rest a while wherever they arrive, and then go on to a neighbor. True when that has happened since the last look.
    /// </summary>
    private static bool Sail(Player player, OvSystemMarker marker)
    {
        if (marker.MovementType is not (MovementType.Wander or MovementType.TwoWay) || marker.IsCompleted) return false;
        StarSystemMarkerGenerator? generator = player.World.Tables.Find<StarSystemMarkerGenerator>(marker.MarkerDesignId);
        bool hasSailed = false;
        while (marker.OriginalStarSystemArrivalDate <= player.Now)
        {
            int here = marker.DestinationStarSystemId;
            int[] next = [.. Open(player, player.Lookups.MarkerWays.From(here))];
            DateTime departure = marker.OriginalStarSystemArrivalDate.AddSeconds(generator?.TravelCoolDownTime ?? 0);
            if (next.Length == 0
                || !marker.HeadFor(next[Almanac.Draw(next.Length, marker.MarkerDesignId, (int)(departure - Turn.Origin).TotalSeconds)],
                    departure)) break;
            // Until it leaves, it can be met where it rests.
            marker.NextStarSystemId = here;
            marker.TravelStartDate = departure;
            marker.LastUpdateDate = player.Now;
            hasSailed = true;
        }
        return hasSailed;
    }

    /// <summary>What happens where the player can't go is no use to anybody.</summary>
    private static IEnumerable<int> Open(Player player, IEnumerable<int> systems) =>
        systems.Where(id => player.World.Tables.Find<StarSystemDesign>(id) is { } system && player.Meets(system.RequirementString));
}
