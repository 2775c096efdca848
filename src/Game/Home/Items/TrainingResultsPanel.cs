namespace Orvane.Game.Home.Items;

/// <summary>What a training can add to each value of a crew member.</summary>
public sealed class TrainingResultsPanel : Component
{
    public void ShowTrainingResultsPanel(TrainingDesign trainingDesign) => Pending.Note();
}
