namespace Orvane.Model.Records.Social;

/// <summary>A fleet.</summary>
public sealed partial class OvAlliance : OvObject
{
    [Wire] public int AllianceId { get; set; }
    [Wire] public string AllianceName { get; set; } = "";

    /// <summary>Line breaks travel as "%0a".</summary>
    [Wire] public string AllianceDescription { get; set => field = LineBreaks.Parse(value); } = "";

    [Wire] public int AllianceSpriteId { get; set; }
    [Wire] public string AllianceCountryCode { get; set; } = "";
    [Wire] public int NumberOfMembers { get; set; }

    /// <summary>The fleet's chat.</summary>
    [Wire] public int ChannelId { get; set; }

    [Wire] public bool RequiresApproval { get; set; }
    [Wire] public int MinTrophyRequired { get; set; }
    [Wire] public int MinScoreContribution { get; set; }
    [Wire] public bool EnableWars { get; set; }

    /// <summary>The starbase's user; 0 when the fleet has none.</summary>
    [Wire] public int AllianceShipUserId { get; set; }

    /// <summary>The fleet's ridudiv.</summary>
    [Wire] public int Credits { get; set; }

    [Wire(Date = DateForm.Origin)] public DateTime ImmunityDate { get; set; }
    [Wire] public int Trophy { get; set; }

    /// <summary>A value below 1 leaves the ranking as it was.</summary>
    [Wire] public int Ranking { get; set => field = value < 1 ? field : value; }

    [Wire] public int Score { get; set; }
    [Wire] public int ChampionshipScore { get; set; }

    /// <summary>The tournament's division; 0 for none.</summary>
    [Wire] public int DivisionDesignId { get; set; }

    /// <summary>How long the fleet's immunity still lasts, in seconds; below 0 once it is over.</summary>
    public double ImmunityTimeRemaining => (ImmunityDate - Lookups.Current.CurrentTime).TotalSeconds;
}
