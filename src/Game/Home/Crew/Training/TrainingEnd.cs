namespace Orvane.Game.Home.Crew.Training;

/// <summary>The end of somebody's training.</summary>
public sealed record TrainingEnd(OvCharacter Member, TrainingDesign? Training, TrainingEndKind Kind)
{
    /// <summary>What the boost gauge has made of them, or why it could not.</summary>
    public OvCharacter? Trained { get; init; }

    public OvServerMessage? Error { get; init; }
}
