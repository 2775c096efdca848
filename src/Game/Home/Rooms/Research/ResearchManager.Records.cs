using Orvane.Model.Shared.Wire;

namespace Orvane.Game.Home.Rooms.Research;

/// <summary>The player's research: how it reaches the game, begins and ends.</summary>
public sealed partial class ResearchManager
{
    public void DownloadResearches(OvsDownloadCompletionHandler? del) =>
        Send(Request.Get("/ResearchService/ListAllResearches").Timed().Authorised(), reply => reply.Each("Researches", ParseResearches), del);

    /// <summary>Adds the research of a list to what is known.</summary>
    public void ParseResearches(string xml)
    {
        foreach (OvResearch research in ResearchContainer.LoadFromText(xml).allResearch) researchDict[research.ResearchId] = research;
    }

    /// <summary>Adds one research to what is known.</summary>
    public OvResearch? ParseResearch(string xml)
    {
        OvResearch? research = OvObject.Deserialize<OvResearch>(xml);
        if (research != null) researchDict[research.ResearchId] = research;
        return research;
    }

    public void RemoveResearch(int researchId) => researchDict.Remove(researchId);
    public void ClearData() => researchDict.Clear();

    /// <summary>Marks a research as done, without the server, and applies it.</summary>
    public void CompleteResearch(OvResearch ovResearch, bool restartIfNew) => Pending.Note();

    /// <summary>
    /// Puts an item that a research has unlocked in the place of the item it replaces, in the ship's stock and its queues. One
    /// that replaces nothing is announced if asked for.
    /// </summary>
    public void UpdateAffectedItems(OvResearch ovResearch, bool restartIfNew) => Pending.Note();

    public void StartResearch(int researchDesignId, DateTime researchStartDate, Action<OvServerMessage?, OvResearch?>? endAction) =>
        Pending.Fail(endAction);

    public void CancelResearch(int researchId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);
    public void RushResearch(int researchId, OvsTypedActionCompletionHandler<OvServerMessage>? endAction) => Pending.Fail(endAction);
    public void RushResearchBoostGauge(int researchId, OvsTypedActionCompletionHandler<OvServerMessage>? endAction) => Pending.Fail(endAction);
}
