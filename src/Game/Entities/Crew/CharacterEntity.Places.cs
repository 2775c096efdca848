namespace Orvane.Game.Entities.Crew;

/// <summary>Where the member stands and wanders in its room.</summary>
public partial class CharacterEntity
{
    /// <summary>The place in the room from the left; -1 for none.</summary>
    public int currentGridPosition = -1;

    public virtual void BeginWander(float delay = 0) => Pending.Note();
    public virtual void StopWander() => Pending.Note();

    /// <summary>Takes a free place, or the one of the member's name.</summary>
    public void SetToAvailableGridPosition(bool doNotRandomize = false) => Pending.Note();

    /// <summary>Keeps its place unless somebody else has it.</summary>
    public void CheckAndSetToOriginGrid(bool doNotRandomize) => Pending.Note();
}
