namespace Orvane.LocalServer;

/// <summary>What a player is welcomed with. Whoever leaves before they have read it is welcomed with it the next time.</summary>
public sealed class Greeting : OvObject
{
    /// <summary>The id of the player.</summary>
    [Wire] public int GreetingId { get; set; }

    /// <summary>They know what was until then.</summary>
    [Wire] public DateTime Since { get; set; }

    /// <summary>Reward entries: it is aboard already.</summary>
    [Wire] public string Gift { get; set; } = "";
}
