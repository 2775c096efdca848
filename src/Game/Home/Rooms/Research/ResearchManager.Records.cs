using Orvane.Game.Home.Items;
using Orvane.Model.Rules.Items;

namespace Orvane.Game.Home.Rooms.Research;

/// <summary>The player's research: how it reaches the game, and what it brings.</summary>
public sealed partial class ResearchManager
{
    public void DownloadResearches(Action<Outcome>? del) =>
        Send(Request.Get("/ResearchService/ListAllResearches").Timed().Authorized(), del, TakeAll, "ListAllResearches");

    /// <summary>Forgets what was known, unless the server refuses or a record can't be read: without research all is locked.</summary>
    public void TakeAll(Reply reply)
    {
        if (reply.IsRefused) return;
        List<OvResearch> researches = reply.All<OvResearch>();
        ClearData();
        researches.ForEach(AddObjectToResearchDict);
    }

    /// <summary>One that is known stays the same record and takes the new values.</summary>
    public void AddObjectToResearchDict(OvResearch research)
    {
        if (!researchDict.TryAdd(research.ResearchId, research)) researchDict[research.ResearchId].MapFrom(research);
    }

    public void RemoveResearch(int researchId) => researchDict.Remove(researchId);
    public void ClearData() => researchDict.Clear();

    /// <summary>Marks a research as done, without the server, and applies it.</summary>
    public void CompleteResearch(OvResearch ovResearch, bool restartIfNew)
    {
        ovResearch.ResearchState = ResearchState.Completed;
        UpdateAffectedItems(ovResearch, restartIfNew);
    }

    /// <summary>
    /// Puts an item that a research has unlocked in the place of the item it replaces, in the ship's stock and its queues. One
    /// that replaces nothing is announced if asked for.
    /// </summary>
    public void UpdateAffectedItems(OvResearch ovResearch, bool restartIfNew)
    {
        if (ItemManager.Instance.GetItemDesignByResearchDesignId(ovResearch.ResearchDesignId) is not { } unlocked) return;
        OvMainShip ship = My.Ship;
        if (unlocked.ParentDesign is { } parent)
        {
            if (ItemSuccession.Improve(ship.GetItemByItemDesignId(parent.ItemDesignId), ship.Items, ship.OvMainRooms, unlocked,
                ovResearch.ResearchEndDate) is OvMainItem merged)
                ship.OvMainItems.Remove(merged);
        }
        else if (restartIfNew)
            AlertController.ShowAlert("Research Completed!".Translate(),
                "You have successfully completed research of {0}!".Translate(ovResearch.ResearchDesign?.ResearchName), isError: false,
                static () => GameHooks.Current.StartAfresh());
    }
}
