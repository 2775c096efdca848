using System.Globalization;
using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The time in which an activity runs now. Those for new players run for each of them from their first day on.</summary>
internal readonly record struct LiveRound(DateTime Begin, DateTime End)
{
    public static LiveRound Of(LiveEvent live, DateTime now)
    {
        int day = (int)(now - Turn.Origin).TotalDays;
        DateTime begin = Turn.Origin.AddDays(day - day % live.Days);
        return new(begin, begin.AddDays(live.Days));
    }

    /// <summary>The player's own time in the activity. Other editions have none.</summary>
    public static LiveRound Of(LiveEvent live, Player player)
    {
        if (!player.World.IsRegional) throw new Refusal(World.NotHere);
        if (live.Kind != ChinaActivityType.NovicePanel) return Of(live, player.Now);
        DateTime begin = player.Get<OvUser>().CreationDate.Date;
        return new(begin, begin.AddDays(live.Days));
    }

    /// <summary>When an offer can be had.</summary>
    public LiveRound On(LiveOffer offer) => offer.Day == 0 ? this : new(Begin.AddDays(offer.Day - 1), Begin.AddDays(offer.Day));

    public bool Has(DateTime moment) => moment >= Begin && moment < End;

    public static string Write(DateTime time) => time.ToString("s", CultureInfo.InvariantCulture);
}
