using Orvane.Model.Records.Account;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What has ended in the meantime ends when somebody next asks.</summary>
public sealed partial class World
{
    private readonly HashSet<Player> movedSkies = [], keptShips = [], oldHulls = [];
    private readonly HashSet<int> settledEvents = [];

    /// <summary>Whatever has gone on while nobody asked for it is made up for once an answer, before these records are seen.</summary>
    internal void CatchUp(Player player, Type kind)
    {
        if (kind == typeof(OvSystemMarker))
        {
            if (movedSkies.Add(player)) MoveSky(player);
        }
        else if (kind == typeof(LiveStand) || kind == typeof(Sphere))
        {
            if (!IsRegional || !settledEvents.Add(player.Id)) return;
            // What the ship has made until then counts, too.
            CatchUp(Player(player.Id), typeof(OvShip));
            LiveEnds.Settle(Player(player.Id));
        }
        else if (kind == typeof(OvShip) || kind == typeof(OvResearch)
            || kind.IsAssignableTo(typeof(OvRoom)) || kind.IsAssignableTo(typeof(OvItem)))
        {
            if (keptShips.Add(player)) KeepShip(player);
        }
    }

    /// <summary>
    /// A hull that is finished stays in the yard until <see cref="HandOverHull"/>: what is made up for until then happened to the old one.
    /// </summary>
    internal void KeepHull(Player player) => oldHulls.Add(player);

    internal bool KeepsHull(Player player) => oldHulls.Contains(player);

    internal void HandOverHull(Player player)
    {
        if (!oldHulls.Remove(player)) return;
        keptShips.Remove(player);
        CatchUp(player, typeof(OvShip));
    }

    /// <summary>Tells the game of a change also while what it works out for itself is made up for.</summary>
    internal void Tell(Action change)
    {
        bool wasCatchingUp = isCatchingUp;
        isCatchingUp = false;
        change();
        isCatchingUp = wasCatchingUp;
    }

    private static void MoveSky(Player player)
    {
        using Player.Scope rules = player.Rules();
        Sky.CatchUp(player);
    }

    private void KeepShip(Player player)
    {
        using Player.Scope rules = player.Rules();
        bool wasCatchingUp = isCatchingUp;
        isCatchingUp = true;
        string? hulls = Find<OvUser>(player.Id)?.UnlockedShipDesignIds;
        (int Count, DateTime End)[] made = Works.CatchUp(player);
        // No clock shows the game what follows, so it is told, also when this is the ship at home of somebody in the league.
        isCatchingUp = false;
        if (Find<OvUser>(player.Id) is { } user && user.UnlockedShipDesignIds != hulls)
        {
            Show(user, player);
            // A hull that somebody has takes another time, so the game has to know that this one is ready.
            Show(player.Get<OvShip>(), player);
        }
        Works.LookAfterCrew(player);
        foreach ((int count, DateTime end) in made) TaskBook.Count(player, ObjectiveType.CraftItemCount, count, end);
        // Until then guests defend the old hull, too: they go home between the raids.
        if (!KeepsHull(player)) LoanAnswers.EndDays(player, CurrentTime);
        isCatchingUp = wasCatchingUp;
    }
}
