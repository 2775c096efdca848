/*
 * Works out a challenge's typed values from its stored texts, ids and bits. Lists are parsed from
 * texts, the poster and button are looked up through links, and the booleans are read from Flags.
 * ConvertedEntryFee uses the current user's daily win streak, or 0 when there is no user.
 */
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Missions;

public sealed partial class ChallengeDesign
{
    private Parsed<List<OvRequirementSet>> requirements = new("");
    private Parsed<List<int>> shipDesignIds = new("");
    private Parsed<List<OvResourceGroup>> rewards = new("");
    private Link<SpriteDesign> poster;
    private Link<OvAnimation> button;

    public List<int> ShipDesignIdsList { get => shipDesignIds.Get(IdList.Parse); set => shipDesignIds.Set(value); }
    public List<OvResourceGroup> Rewards { get => rewards.Get(OvResourceGroup.ParseList); set => rewards.Set(value); }
    public List<OvRequirementSet> RequirementSets => requirements.Get(OvRequirementSet.ParseRequirementSets);

    /// <summary>What the player pays now.</summary>
    public int ConvertedEntryFee => ChallengeFees.After(EntryFee, Lookups.Current.CurrentUser?.DailyChallengeWinStreak ?? 0);

    /// <summary>
    /// A missing id is looked up as 0, since the link takes no null.
    /// </summary>
    public SpriteDesign? PosterSprite => poster.Get(PosterSpriteId ?? 0);
    public OvAnimation? ButtonOvAnimation => button.Get(ButtonAnimationId ?? 0);

    public bool IsRealTime => Has(ChallengeFlags.IsRealTime);
    public bool IsFirstFree => Has(ChallengeFlags.IsFirstFree);
    public bool IsSinglePlay => Has(ChallengeFlags.IsSinglePlay);
    public bool IsManualCommandEnabled => Has(ChallengeFlags.IsManualCommandEnabled);

    /// <summary>
    /// With Flags 5, a flag of 4 is found and a flag of 2 isn't.
    /// </summary>
    private bool Has(ChallengeFlags flag) => (Flags & (int)flag) != 0;
}
