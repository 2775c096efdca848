namespace Orvane.LocalServer;

/// <summary>What it takes to fight a battle again. It is much, so it lies apart from the battle itself, which logs list.</summary>
public sealed class Recording : OvObject
{
    /// <summary>The id of the battle.</summary>
    [Wire] public int RecordingId { get; set; }

    /// <summary>The <see cref="Rulebook"/> by which it was fought.</summary>
    [Wire] public int RulebookId { get; set; }

    /// <summary>Where on the map the defender was met; 0 for anywhere else.</summary>
    [Wire] public int StarSystemMarkerId { get; set; }

    /// <summary>The defeat that the attacker avenges; 0 for none.</summary>
    [Wire] public int AvengedBattleId { get; set; }

    /// <summary>The day's attempt at the mission counts as soon as the fight begins.</summary>
    [Wire] public bool IsAttempt { get; set; }

    /// <summary>The player has paid for a look at the enemy.</summary>
    [Wire] public bool IsScanned { get; set; }

    [Wire] public string AttackingShipXml { get; set; } = "";
    [Wire] public string DefendingShipXml { get; set; } = "";
    [Wire] public string Commands { get; set; } = "";

    /// <summary>What the search for this opponent, or the look at a mission's enemies, cost, as a reward entry.</summary>
    [Wire] public string SearchPrice { get; set; } = "";
}
