namespace Orvane.Game.Home.Crew.Training;

/// <summary>The end of somebody's training. Without a training it is about experience alone.</summary>
public sealed record TrainingEnd(OvCharacter Member, TrainingDesign? Training, TrainingEndKind Kind)
{
    /// <summary>The member before the training, when the record already knows what came of it.</summary>
    public OvCharacter? Before { get; private init; }

    public bool TeachesXp => Training is null or { XpChance: > 0 };

    /// <summary>The record takes over what the boost gauge or an item has made of somebody.</summary>
    public static TrainingEnd Known(OvCharacter member, TrainingDesign? training, TrainingEndKind kind, OvCharacter trained)
    {
        OvCharacter before = member.ShallowCopy();
        member.MapTrainingData(trained);
        return new(member, training, kind) { Before = before };
    }
}
