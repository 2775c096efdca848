/*
 * Describes a timed challenge: its dates, lives, fee, prizes and the conditions for taking part.
 * Requirements, hulls and rewards are kept in parsers, which the text properties and the list
 * properties share, so there is one source for both views. The poster is looked up by id and the
 * rule switches are read from Flags. ConvertedEntryFee depends on the current user's win streak,
 * so it can change while the challenge itself doesn't.
 */
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Shared.Enums;
using static Orvane.Model.Shared.Wire.DateForm;

namespace Orvane.Model.Designs.Missions;

/// <summary>A timed series of battles with lives, an entry fee and prizes.</summary>
public sealed partial class ChallengeDesign : OvObject
{
    private Parsed<List<OvRequirementSet>> requirements = new("");
    /// <summary>
    /// ChallengeDesignMetadata hands over the parser as soon as its text is assigned. The texts of
    /// requirements and rewards are only stored then, and get their parser when the list is asked
    /// for.
    /// </summary>
    private Parsed<List<int>> shipDesignIds = new("");
    private Parsed<List<OvResourceGroup>> rewards = new("");
    private Link<SpriteDesign> poster;

    [Wire] public int ChallengeDesignId { get; set; }
    [Wire] public string Name { get; set; } = "";
    [Wire] public string Description { get; set; } = "";
    [Wire] public ChallengeType ChallengeType { get; set; }
    [Wire] public int ChallengeArgument { get; set; }
    [Wire] public ChallengeScoringType ChallengeScoringType { get; set; }
    [Wire] public int ChallengeScoringArgument { get; set; }
    [Wire] public SpecialRuleType SpecialRuleType { get; set; }
    [Wire] public int SpecialRuleArgument { get; set; }
    /// <summary>
    /// Both dates default to the time at which the object is made, so a date that was never set
    /// looks like a real one.
    /// </summary>
    [Wire(Date = Sortable)] public DateTime StartDate { get; set; } = DateTime.UtcNow;
    [Wire(Date = Sortable)] public DateTime EndDate { get; set; } = DateTime.UtcNow;
    [Wire] public int Lives { get; set; } = 3;

    /// <summary>The fee before it grows with the player's streak.</summary>
    [Wire] public int EntryFee { get; set; }

    [Wire] public int BasePrize { get; set; }
    [Wire] public int MinBattlePrize { get; set; }
    [Wire] public int MaxBattlePrize { get; set; }
    [Wire] public string OpponentShipIds { get; set; } = "";

    /// <summary>Bits of <see cref="ChallengeFlags"/>.</summary>
    [Wire] public int Flags { get; set; }

    /// <summary>Reward entries.</summary>
    [Wire] public string? RewardString { get => rewards.Text; set => rewards.Text = value; }

    /// <summary>
    /// Gives an empty text instead of null, unlike RewardString, which passes a null on.
    /// </summary>
    [Wire] public string RequirementString { get => requirements.Text ?? ""; set => requirements.Text = value; }

    /// <summary>The hulls that may take part, as a text.</summary>
    [Wire("ChallengeDesignMetadata")]
    public string ChallengeDesignMetadata { get => shipDesignIds.Text ?? ""; set => shipDesignIds.Read(value, IdList.Parse); }

    [Wire] public int? ButtonAnimationId { get; set; }
    [Wire] public int? RootAchievementDesignId { get; set; }
    /// <summary>
    /// Null when there is no poster of its own; PosterSprite then looks up id 0.
    /// </summary>
    [Wire] public int? PosterSpriteId { get; set; }

    /// <summary>
    /// Not marked for the wire, unlike the fields above.
    /// </summary>
    public MissionDesignStatus ApprovalFlags { get; set; }

    public List<int> ShipDesignIdsList { get => shipDesignIds.Get(IdList.Parse); set => shipDesignIds.Set(value); }
    public List<OvResourceGroup> Rewards { get => rewards.Get(OvResourceGroup.ParseList); set => rewards.Set(value); }
    /// <summary>
    /// Has no setter, so a new set of requirements comes in through RequirementString.
    /// </summary>
    public List<OvRequirementSet> RequirementSets => requirements.Get(OvRequirementSet.ParseRequirementSets);

    /// <summary>What the player pays now.</summary>
    public int ConvertedEntryFee => ChallengeFees.After(EntryFee, Lookups.Current.CurrentUser?.DailyChallengeWinStreak ?? 0);

    public SpriteDesign? PosterSprite => poster.Get(PosterSpriteId ?? 0);

    public bool IsRealTime => HasFlag(ChallengeFlags.IsRealTime);
    public bool IsFirstFree => HasFlag(ChallengeFlags.IsFirstFree);
    public bool IsSinglePlay => HasFlag(ChallengeFlags.IsSinglePlay);
    public bool IsManualCommandEnabled => HasFlag(ChallengeFlags.IsManualCommandEnabled);

    /// <summary>
    /// Tests the bits of one flag and ignores the others: with Flags 6, a flag of 2 is set and a
    /// flag of 1 isn't.
    /// </summary>
    private bool HasFlag(ChallengeFlags flag) => (Flags & (int)flag) != 0;
}
