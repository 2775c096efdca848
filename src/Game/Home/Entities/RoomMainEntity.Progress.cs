using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Entities;

/// <summary>The bar of a room that researches or fills itself up.</summary>
public partial class RoomMainEntity
{
    private const float CheckSeconds = 0.5f;

    private enum Work { None, Research, Capacity }

    private Work work;
    private OvResearch? research;
    private float untilProgress;

    public void StartResearchCheck()
    {
        StopProgressBarRoutine(true);
        if (BattleManager.Instance.currentBattle != null && GameController.CurrentScene != GameSceneName.MainScene) return;
        research = ResearchManager.Instance.GetCurrentResearch(false);
        if (research != null) Begin(Work.Research);
    }

    public void StartCapacityManufacture()
    {
        StopProgressBarRoutine(true);
        if (IsAtHome) Begin(Work.Capacity);
    }

    public void StopProgressBarRoutine(bool hideProgressBar)
    {
        work = Work.None;
        if (hideProgressBar) Figure?.progressBar?.Object.Active = false;
    }

    public void UpdateManufactureProgressBar()
    {
        if (RoomDesign is not { } design || OvMainRoom is not { } room) return;
        DateTime now = My.Now;
        int stored = room.CapacityUsed;
        if (stored < design.Capacity && now >= room.ManufactureStartDate)
            stored += Production.Amount(design.ManufactureRate, design.Capacity, room.ManufactureStartDate, now, default, 1);
        ShowBar(stored, design.Capacity, room.CapacityUsed < design.Capacity && stored < design.Capacity);
    }

    private void Begin(Work begun)
    {
        work = begun;
        untilProgress = 0;
    }

    /// <summary>Whoever researches knows more as soon as the time is over.</summary>
    private void EndResearch()
    {
        if (work != Work.Research || research is { ResearchState: ResearchState.Researching, ResearchTimeRemaining: > 0 }) return;
        StopProgressBarRoutine(true);
        // An open menu may have noticed the end first, and who paid for it has had it already.
        if (research is { rushedResearch: false, ResearchState: ResearchState.Researching })
            ResearchManager.Instance.CompleteResearch(research, restartIfNew: true);
    }

    private void ShowProgress(float seconds)
    {
        EndResearch();
        if (work == Work.None) return;
        if (Room is not { RoomStatus: RoomStatus.Normal })
        {
            // Research goes on while its laboratory is rebuilt.
            if (work == Work.Research) Figure?.progressBar?.Object.Active = false;
            else StopProgressBarRoutine(hideProgressBar: true);
            return;
        }
        if (isSelected) return;
        untilProgress -= seconds;
        if (untilProgress > 0) return;
        untilProgress = CheckSeconds;
        if (work == Work.Capacity) UpdateManufactureProgressBar();
        else if (research is { Duration: var time } current)
            ShowBar((float)(time - current.ResearchTimeRemaining), (float)time, isShown: true);
    }

    private void ShowBar(float value, float whole, bool isShown)
    {
        if (Figure?.progressBar is not { } progressBar) return;
        progressBar.UpdateProgressBar(value, whole);
        progressBar.Object.Active = isShown;
    }
}
