using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Battle;

/// <summary>
/// A turn of a fight on foot in which the player has decided something: what somebody of their crew does, or that nobody asks them.
/// Turns in which enemies decide as usual follow from the fight's seed.
/// </summary>
public sealed class GroundTurn : OvObject
{
    /// <summary>From 1, the enemies' turns counted.</summary>
    [Wire] public int Number { get; set; }

    /// <summary>The fight was on "Auto".</summary>
    [Wire] public bool IsAuto { get; set; }

    [Wire] public AdventureCommandTypes CommandType { get; set; }

    /// <summary>The place of whom it is aimed at among all who fight then; -1 for nobody.</summary>
    [Wire] public int Target { get; set; }
}
