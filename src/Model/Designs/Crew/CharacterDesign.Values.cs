using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Crew;

public sealed partial class CharacterDesign
{
    /// <summary>The first designs are the captains with whom a game begins.</summary>
    public bool IsCaptain => CharacterDesignId < 7 || (Flags & (int)CharacterDesignFlagType.IsCaptain) != 0;
}
