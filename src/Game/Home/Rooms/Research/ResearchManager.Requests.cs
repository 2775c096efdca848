namespace Orvane.Game.Home.Rooms.Research;

/// <summary>What the player asks of the server for their research. The end of one is applied by whoever asked for it.</summary>
public sealed partial class ResearchManager
{
    public void StartResearch(int researchDesignId, DateTime researchStartDate, Action<Outcome<OvResearch>>? endAction) =>
        Send(Request.Post("/ResearchService/AddResearch").With("researchDesignId", researchDesignId)
            .With("researchStartDate", researchStartDate).Authorised(), endAction, reply =>
            {
                OvResearch? begun = null;
                reply.Each("Research", xml => begun = ParseResearch(xml));
                return begun;
            }, "AddResearch");

    /// <summary>The server forgets the research. The record stays until the caller removes it.</summary>
    public void CancelResearch(int researchId, Action<Outcome>? endAction) =>
        Send(Request.Post("/ResearchService/CancelResearch").With("researchId", researchId).Authorised(), endAction, reply =>
        {
            reply.Each<OvUser>(My.User.MapAllDataFromUser);
            TakeItems(reply);
        });

    public void RushResearch(int researchId, Action<Outcome>? endAction) =>
        Send(Request.Post("/ResearchService/SpeedUpResearchUsingCredits").With("researchId", researchId).Authorised(), endAction, reply =>
        {
            reply.Each<OvUser>(static user => My.User.Credits = user.Credits);
            TakeItems(reply);
            reply.Each<OvResearch>(AddObjectToResearchDict);
        });

    public void RushResearchBoostGauge(int researchId, Action<Outcome>? endAction) =>
        Send(Request.Post("/ResearchService/SpeedUpResearchUsingBoostGauge").With("researchId", researchId).Timed().Authorised(), endAction,
            reply =>
            {
                reply.Each<OvUser>(My.User.MapBoostDataFromUser);
                TakeItems(reply);
                reply.Each<OvResearch>(AddObjectToResearchDict);
            }, "SpeedUpResearchUsingBoostGauge");

    private static void TakeItems(Reply reply) =>
        reply.Each<OvMainItem>(static item => My.Ship.AddItemToShip(item));
}
