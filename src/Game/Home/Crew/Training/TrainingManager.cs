using Orvane.Game.Home.Rooms.Research;
using Orvane.Model.Rules;

namespace Orvane.Game.Home.Crew.Training;

/// <summary>All trainings, and the requests by which crew members train.</summary>
public sealed partial class TrainingManager : DesignManager<TrainingManager>
{
    private readonly DesignTable<TrainingDesign> designs;

    public TrainingManager() => designs = Table("TrainingDesigns", TrainingDesignContainer.LoadFromText,
        all => all.TrainingDesignContainer, design => design.TrainingDesignId);

    /// <summary>The shortest first.</summary>
    public List<TrainingDesign> GetTrainingDesignList() =>
        [.. designs.Rows.OrderBy(static design => design.Duration).ThenBy(static design => design.TrainingDesignId)];

    public TrainingDesign? GetTrainingDesignById(int trainingDesignId) => designs.Find(trainingDesignId);

    public bool TrainingDesignIsResearched(TrainingDesign trainingDesign) =>
        trainingDesign.RequiredResearchDesignId == 0
        || ResearchManager.Instance.HasCompletedResearch(trainingDesign.RequiredResearchDesignId);

    /// <summary>The best improvement of a training that the player has researched; the training itself without one.</summary>
    public TrainingDesign GetTopAvailableTrainingDesign(TrainingDesign trainingDesign) => Chains.From(trainingDesign, last =>
        GetTrainingDesignList()
            .Find(next =>
                next.RequiredTrainingDesignId == last.TrainingDesignId
                && ResearchManager.Instance.HasCompletedResearch(next.RequiredResearchDesignId))).Last();

    public void LoadTrainingDesigns(OvsDownloadCompletionHandler? del) => designs.Load(del);
    public void DownloadTrainingDesigns(OvsDownloadCompletionHandler? del) => designs.Download(del);
}
