namespace Orvane.Game.Home.Crew.Training;

/// <summary>The end of somebody's training. Without a training it is about experience alone.</summary>
public sealed record TrainingEnd(OvCharacter Member, TrainingDesign? Training, TrainingEndKind Kind)
{
    /// <summary>The member before and after the training, when it is known already what came of it.</summary>
    public (OvCharacter Before, OvCharacter After)? Known { get; init; }

    /// <summary>Somebody as they were, with all that a newer copy says about their training.</summary>
    public static OvCharacter Trained(OvCharacter before, OvCharacter told)
    {
        OvCharacter trained = before.DeepCopy();
        trained.MapTrainingData(told);
        return trained;
    }
}
