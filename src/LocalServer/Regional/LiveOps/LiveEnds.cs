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
        foreach (LiveForm form in forms) new LiveVisit(player, form, last).SendLeft();
        SphereAnswers.SendLeft(player, last);
    }
}
