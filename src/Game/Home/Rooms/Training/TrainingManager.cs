using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Net.Transport.Designs;

namespace Orvane.Game.Home.Rooms.Training;

/// <summary>All trainings, and the requests by which crew members train.</summary>
public sealed class TrainingManager : DesignManager<TrainingManager>
{
    private readonly DesignTable<TrainingDesign> designs;

    public TrainingManager() => designs = Table("TrainingDesigns", TrainingDesignContainer.LoadFromText,
        all => all.TrainingDesignContainer, design => design.TrainingDesignId);

    /// <summary>The shortest first.</summary>
    public List<TrainingDesign> GetTrainingDesignList() => [.. designs.Rows.OrderBy(design => design.Duration)];

    public TrainingDesign? GetTrainingDesignById(int trainingDesignId) => designs.Find(trainingDesignId);

    public bool TrainingDesignIsResearched(TrainingDesign trainingDesign) =>
        trainingDesign.RequiredResearchDesignId == 0
        || ResearchManager.Instance.HasCompletedResearch(trainingDesign.RequiredResearchDesignId);

    /// <summary>The best improvement of a training that the player has researched; the training itself without one.</summary>
    public TrainingDesign GetTopAvailableTrainingDesign(TrainingDesign trainingDesign) => Pending.Noted(trainingDesign);

    public void AddTraining(int trainingDesignId, int characterId, string trainingStartDate, Action<Outcome<OvCharacter>>? endAction) => Pending.Fail(endAction);
    public void GetTrainingUpdate(int characterId, Action<Outcome<OvCharacter>>? del) => Pending.Fail(del);
    public void FinishTraining(int characterId, Action<Outcome<OvCharacter>>? del) => Pending.Fail(del);
    public void CancelTraining(int characterId, Action<Outcome<OvCharacter>>? del) => Pending.Fail(del);
    public void RushTraining(int characterId, string finishDate, Action<Outcome<OvCharacter>>? del) => Pending.Fail(del);
    public void RushTrainingBoostGauge(int characterId, Action<Outcome<OvCharacter>>? del) => Pending.Fail(del);

    public void LoadTrainingDesigns(OvsDownloadCompletionHandler? del) => designs.Load(del);
    public void DownloadTrainingDesigns(OvsDownloadCompletionHandler? del) => designs.Download(del);
}
