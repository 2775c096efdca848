using Orvane.Game.Home.Rooms.Research;

namespace Orvane.Game.Home.Crew.Training;

public sealed partial class TrainingManager
{
    public bool TrainingDesignIsResearched(TrainingDesign trainingDesign) =>
        trainingDesign.RequiredResearchDesignId == 0
        || ResearchManager.Instance.HasCompletedResearch(trainingDesign.RequiredResearchDesignId);

    public void LoadTrainingDesigns(Action<Outcome>? del) => designs.Load(del);
    public void DownloadTrainingDesigns(Action<Outcome>? del) => designs.Download(del);
    public void ParseTrainingDesigns(string xml) => designs.Parse(xml);
    public void ParseTrainingDesign(string xml) => designs.ParseRow(xml);
}
