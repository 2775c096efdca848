namespace Orvane.Game.Entities.Crew;

/// <summary>A crew member on the player's own ship.</summary>
public sealed class CharacterMainEntity : CharacterEntity
{
    public OvMainCharacter? OvMainCharacter => Character as OvMainCharacter;

    /// <summary>The player has paid for the end of a merge.</summary>
    public void RushMerge() => Pending.Note();
}
