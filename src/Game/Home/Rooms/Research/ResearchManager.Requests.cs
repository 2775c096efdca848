namespace Orvane.Game.Home.Rooms.Research;

/// <summary>What the player asks of the server for their research.</summary>
public sealed partial class ResearchManager
{
    /// <summary>The game doesn't know yet what became of the laboratory's work.</summary>
    public static bool IsUncertain => Errand.IsAbout(nameof(ResearchManager));

    public void StartResearch(int researchDesignId, DateTime researchStartDate, Action<Outcome<OvResearch>>? endAction) =>
        Send(Request.Post("/ResearchService/AddResearch").With("researchDesignId", researchDesignId)
            .With("researchStartDate", researchStartDate).About(nameof(ResearchManager)).Authorized(), endAction,
            static reply => reply.Find<OvResearch>(), "AddResearch");

    /// <summary>The server forgets the research. The record stays until the caller removes it.</summary>
    public void CancelResearch(int researchId, Action<Outcome>? endAction) =>
        Send(About("/ResearchService/CancelResearch", researchId).Authorized(), endAction);

    public void RushResearch(int researchId, Action<Outcome>? endAction) =>
        Send(About("/ResearchService/SpeedUpResearchUsingCredits", researchId).Authorized(), endAction);

    public void RushResearchBoostGauge(int researchId, Action<Outcome>? endAction) =>
        Send(About("/ResearchService/SpeedUpResearchUsingBoostGauge", researchId).Timed().Authorized(), endAction,
            name: "SpeedUpResearchUsingBoostGauge");

    private static Request About(string path, int researchId) =>
        Request.Post(path).With("researchId", researchId).About(nameof(ResearchManager));
}
