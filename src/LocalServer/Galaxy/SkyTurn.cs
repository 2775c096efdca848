namespace Orvane.LocalServer;

/// <summary>How far one kind of marker has been put on a player's map: each turn brings new ones, once.</summary>
public sealed class SkyTurn : OvObject
{
    [Wire] public int SkyTurnId { get; set; }
    [Wire] public int GeneratorId { get; set; }

    /// <summary>The last turn that was seen, counted from the generator's start.</summary>
    [Wire] public int Number { get; set; }
}
