namespace Orvane.Game.Regional.LiveOps;

/// <summary>The page of an activity whose table changes by day.</summary>
/// <param name="Activity">When nobody else changes how the player stands in it, it is asked once; none for the others.</param>
public sealed record DailyPage(string Template, Func<ActivityProfile?> Table, Action<OvsDownloadCompletionHandler> Download, Action<Action<bool>> Ask, ActivityID Activity = ActivityID.None)
{
    private static ActivityManager Activities => ActivityManager.Instance;

    public static implicit operator ActivityPage(DailyPage page) => new(page.Template, page.Fetch, page.IsKnown);

    private void Fetch(Action<bool> done) => Activities.WithTodays(Table(), Download, () => Ask(done), () => done(false));

    private bool IsKnown() =>
        Activities._activityDataIsUptoDate.GetValueOrDefault(Activity) && Table() is { } table && !Activities.IsCrossDay(Activities.UTCDateTime, table._lastRequestTime);
}
