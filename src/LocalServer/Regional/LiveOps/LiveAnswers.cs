namespace Orvane.LocalServer;

/// <summary>
/// What activities offer, how players stand in them, and what they take. Those with rules of their own answer for themselves.
/// </summary>
internal static class LiveAnswers
{
    [ServesLive(LivePage.Table)]
    private static object List(World world, LiveForm form) => LiveTable.Write(world, form);

    [ServesLive(LivePage.State)]
    private static object DescribeActivity(Player player, LiveForm form) => Reply(form, new LiveVisit(player, form));

    [ServesLive(LivePage.Take)]
    private static object TakeOffer(Player player, LiveForm form, int argument)
    {
        LiveVisit visit = new(player, form);
        visit.Take(argument);
        return Reply(form, visit);
    }

    [ServesLive(LivePage.MakeUp)]
    private static object MakeUp(Player player, LiveForm form, int argument)
    {
        LiveVisit visit = new(player, form);
        visit.MakeUp(argument);
        return Reply(form, visit);
    }

    private static object Reply(LiveForm form, LiveVisit visit) => OperatorAnswers.Tell(form.Tell(visit));
}
