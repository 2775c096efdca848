namespace Orvane.Game.Home.Rooms.Research;

/// <summary>What the player asks of the server for their research.</summary>
public sealed partial class ResearchManager
{
    public void StartResearch(int researchDesignId, DateTime researchStartDate, Action<Outcome<OvResearch>>? endAction) =>
        Send(Request.Post("/ResearchService/AddResearch").With("researchDesignId", researchDesignId)
            .With("researchStartDate", researchStartDate).Authorized(), endAction, static reply => reply.Find<OvResearch>(), "AddResearch");

    /// <summary>The server forgets the research. The record stays until the caller removes it.</summary>
    public void CancelResearch(int researchId, Action<Outcome>? endAction) =>
        Send(Request.Post("/ResearchService/CancelResearch").With("researchId", researchId).Authorized(), endAction);

    public void RushResearch(int researchId, Action<Outcome>? endAction) =>
        Send(Request.Post("/ResearchService/SpeedUpResearchUsingCredits").With("researchId", researchId).Authorized(), endAction);

    public void RushResearchBoostGauge(int researchId, Action<Outcome>? endAction) =>
        Send(Request.Post("/ResearchService/SpeedUpResearchUsingBoostGauge").With("researchId", researchId).Timed().Authorized(), endAction,
            name: "SpeedUpResearchUsingBoostGauge");
}
