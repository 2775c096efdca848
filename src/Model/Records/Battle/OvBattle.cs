using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Battle;

/// <summary>All that a client needs to fight a battle again frame by frame, and how it ended.</summary>
public sealed partial class OvBattle : OvObject
{
    [Wire] public int BattleId { get; set; }
    [Wire(Strict = true)] public BattleType BattleType { get; set; }
    [Wire] public LeagueType LeagueType { get; set; }

    /// <summary>The start, and the clock of all rules about time in a replay.</summary>
    [Wire] public DateTime BattleDate { get; set; }

    [Wire] public DateTime BattleEndDate { get; set; }

    /// <summary>The seed of all the battle's chance.</summary>
    [Wire] public int RandomSeed { get; set; }

    [Wire] public int MissionDesignId { get; set; }
    [Wire] public int MissionEventId { get; set; }
    [Wire] public int ChallengeDesignId { get; set; }

    /// <summary>The defender searched, too, and fights at the same time.</summary>
    [Wire] public bool IsLive { get; set; }

    [Wire] public int AllianceWarId { get; set; }
    [Wire] public bool IsStarBattle { get; set; }
    [Wire] public int BackgroundId { get; set; }
    [Wire] public string AdventureXml { get; set; } = "";

    /// <summary>The player has paid for a look at the enemy on foot.</summary>
    [Wire] public bool IsScanned { get; set; }

    [Wire] public int AttackingUserId { get; set; }
    [Wire] public int AttackingShipId { get; set; }
    [Wire] public string AttackingShipName { get; set; } = "";
    [Wire] public string AttackingAllianceName { get; set; } = "";
    [Wire] public int AttackingAllianceSpriteId { get; set; }

    /// <summary>The user and the ship as they were when the battle began, each an element as text.</summary>
    [Wire] public string AttackingUserXml { get; set; } = "";

    [Wire] public string AttackingShipXml { get; set; } = "";

    [Wire] public int DefendingUserId { get; set; }
    [Wire] public int DefendingShipId { get; set; }
    [Wire] public string DefendingShipName { get; set; } = "";
    [Wire] public string DefendingAllianceName { get; set; } = "";
    [Wire] public int DefendingAllianceSpriteId { get; set; }
    [Wire] public string DefendingUserXml { get; set; } = "";
    [Wire] public string DefendingShipXml { get; set; } = "";

    /// <summary>The support station's hull.</summary>
    [Wire] public int StationShipDesignId { get; set; }

    /// <summary>The support station's rooms; null without a station.</summary>
    [Wire] public string? StationRoomDesignIds { get; set; }

    /// <summary>The commands that were given, as a list element in a text.</summary>
    [Wire] public string Commands { get; set; } = "";

    [Wire(DropBlanks = true)] public OutcomeType OutcomeType { get; set; }

    /// <summary>The end as the server judged it; the next two pairs are what each client reported.</summary>
    [Wire(DropBlanks = true)] public OutcomeType ServerOutcomeType { get; set; }

    [Wire] public int BattleEndFrame { get; set; }
    [Wire(DropBlanks = true)] public OutcomeType ClientOutcomeType { get; set; }
    [Wire] public int ClientEndFrame { get; set; }
    [Wire(DropBlanks = true)] public OutcomeType DefendingClientOutcomeType { get; set; }
    [Wire] public int DefendingClientEndFrame { get; set; }

    [Wire] public int WinTrophyResult { get; set; }
    [Wire] public int LoseTrophyResult { get; set; }

    public bool isReplay { get; set; }

    /// <summary>The time limit, in battle frames.</summary>
    public int timeLimit { get; set; }

    public double LeagueBonusPercentage { get; set; } = 1;
}
