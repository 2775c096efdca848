using Orvane.Model.Shared.Payloads;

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

    /// <summary>A tenth of the ship's text, which would be most of all that the store holds.</summary>
    [Wire("AttackingShipXml")] public string PackedAttacker { get; set; } = "";
    [Wire("DefendingShipXml")] public string PackedDefender { get; set; } = "";

    public string AttackingShipXml
    {
        get => GZipHelper.DecompressToStringFromBase64String(PackedAttacker, out _);
        set => PackedAttacker = GZipHelper.CompressToBase64String(value);
    }

    public string DefendingShipXml
    {
        get => GZipHelper.DecompressToStringFromBase64String(PackedDefender, out _);
        set => PackedDefender = GZipHelper.CompressToBase64String(value);
    }

    [Wire] public string Commands { get; set; } = "";

    /// <summary>What the search for this opponent, or the look at a mission's enemies, cost, as a reward entry.</summary>
    [Wire] public string SearchPrice { get; set; } = "";

    /// <summary>A recording of an older game as it is kept today. What can't be read stays as it was.</summary>
    public static string Pack(string text)
    {
        if (Kind.Of(typeof(Recording)).TryRead(text, out _) is not Recording old) return text;
        (old.AttackingShipXml, old.DefendingShipXml) = (old.AttackingShipXml, old.DefendingShipXml);
        return old.Serialize();
    }
}
