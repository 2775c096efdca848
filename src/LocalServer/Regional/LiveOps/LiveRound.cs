using Orvane.Model.Records.Account;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The time in which an activity runs now. Those for new players run for each of them from their first day on.</summary>
internal readonly record struct LiveRound(DateTime Begin, DateTime End)
{
    /// <summary>How long offers of the first day last.</summary>
    private int FirstDays { get; init; } = 1;

    /// <summary>What everybody reads of the activity now, whoever they are.</summary>
    public static LiveRound Of(World world, ActivityID activity) => Of(LiveEvent.Of(world, activity), world.CurrentTime);

    private static LiveRound Of(LiveEvent live, DateTime now)
    {
        int day = (int)(now - Turn.Origin).TotalDays;
        DateTime begin = Turn.Origin.AddDays(day - day % live.Days);
        return new(begin, begin.AddDays(live.Days));
    }

    /// <summary>The player's own time in the activity. Other editions have none.</summary>
    /// <param name="moment">In this round; else in the one that runs.</param>
    public static LiveRound Of(Player player, ActivityID activity, DateTime? moment = null)
    {
        if (!player.World.IsRegional) throw new Refusal(World.NotHere);
        LiveEvent live = LiveEvent.Of(player.World, activity);
        if (live.Kind != ChinaActivityType.NovicePanel) return Of(live, moment ?? player.Now);
        DateTime begin = player.Get<OvUser>().CreationDate.Date;
        return new(begin, begin.AddDays(live.Days)) { FirstDays = NoviceWeek.EndOfFirstDay };
    }

    /// <summary>When an offer can be had.</summary>
    public LiveRound On(LiveOffer offer) =>
        offer.Day == 0 ? this : new(Begin.AddDays(offer.Day - 1), Begin.AddDays(Math.Max(offer.Day, FirstDays)));

    /// <summary>Which of so many programs has its turn, from 1.</summary>
    public int ProgramOf(int count) => count < 2 ? 1 : (int)((Begin - Turn.Origin) / (End - Begin)) % count + 1;

    public bool Has(DateTime moment) => moment >= Begin && moment < End;

    /// <summary>
    /// What a player has reached in this round. One other is kept besides: a clock that was wrong for a visit comes back to it.
    /// </summary>
    public T Continue<T>(IEnumerable<T> known) where T : OvObject, IOfRound, new()
    {
        T[] rounds = [.. known.OrderBy(static round => round.Begin)];
        foreach (T own in rounds)
            if (Has(own.Begin)) return own;
        T next = new() { Begin = Begin };
        if (rounds is [var oldest, _, ..]) Kind.Of(oldest).SetId(next, Kind.Of(oldest).IdOf(oldest));
        return next;
    }
}
