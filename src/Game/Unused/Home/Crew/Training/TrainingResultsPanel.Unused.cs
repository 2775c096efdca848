namespace Orvane.Game.Home.Crew.Training;

public sealed partial class TrainingResultsPanel
{
    public int GetHighestValueOfTraining(TrainingDesign trainingDesign) => trainingDesign.HighestChance;
}
