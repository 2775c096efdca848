using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// What players have earned in an activity and not fetched by its end comes by letter, on the next day on which they play.
/// </summary>
internal static class LiveEnds
{
    /// <summary>Tasks come first: they bring what other rewards ask for.</summary>
    private static readonly LiveForm[] forms = [.. LiveForm.All.Prepend(StarPartyAnswers.Tasks)
        .OrderBy(static form => form.Purse == form.Activity)];

    public static void Settle(Player player)
    {
        LiveBalance balance = player.All<LiveBalance>().FirstOrDefault() ?? new() { SettledDate = player.Now };
        // All of them end at midnight.
        if (balance.LiveBalanceId != 0 && balance.SettledDate.Date >= player.Now.Date) return;
        DateTime last = balance.SettledDate;
        balance.SettledDate = player.Now;
        player.Save(balance);
        if (last == player.Now) return;
        List<(LiveEvent Window, string Rewards)> left =
            [.. forms.Select(form => (WindowOf(player.World, form.Activity), new LiveVisit(player, form, last).TakeLeft()))];
        left.Add((WindowOf(player.World, ActivityID.DysonSphere), SphereAnswers.TakeLeft(player, last)));
        left.Add((WindowOf(player.World, ActivityID.PurchaseRebate), RebateAnswers.TakeLeft(player, last)));
        left.Add((WindowOf(player.World, ActivityID.StarrySkyTreasure), WheelAnswers.TakeLeft(player, last)));
        foreach (IGrouping<LiveEvent, string> window in left.Where(static activity => activity.Rewards != "")
            .GroupBy(static activity => activity.Window, static activity => activity.Rewards))
            Inbox.Deliver(player, $"{(window.Key.ButtonTitle == "" ? window.Key.Title : window.Key.ButtonTitle)}: it is still yours.",
                OvResourceGroup.Sum(window));
    }

    /// <summary>The first activity of its kind, which names the window of all of them.</summary>
    private static LiveEvent WindowOf(World world, ActivityID activity) =>
        world.Tables.All<LiveEvent>().First(live => live.Kind == LiveEvent.Of(world, activity).Kind);
}
