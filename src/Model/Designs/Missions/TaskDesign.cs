using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Missions;

/// <summary>A goal with a reward, for a player, a fleet or everybody together.</summary>
public sealed partial class TaskDesign : OvObject
{
    private Parsed<List<OvResourceGroup>> reward = new("");
    private Link<SpriteDesign> icon;

    [Wire] public int TaskDesignId { get; set; }
    [Wire] public string Name { get; set; } = "";
    [Wire] public string Description { get; set; } = "";
    [Wire] public TaskCategory TaskCategory { get; set; }
    [Wire] public ObjectiveType ObjectiveType { get; set; }
    [Wire] public string ObjectiveArgument { get; set; } = ""; // of a BattleReport task: an expression over the report
    [Wire] public int ObjectiveAmount { get; set; }
    [Wire] public string RewardString { get; set => reward.SetUnlessEmpty(field = value); } = "";
    [Wire] public int SeasonDesignId { get; set; }
    [Wire(Date = DateForm.Origin)] public DateTime AvailableFrom { get; set; }
    [Wire(Date = DateForm.Origin)] public DateTime AvailableTo { get; set; }
    [Wire] public int GlobalProgress { get; set; } // of all players together
    [Wire] public int IconSpriteId { get; set; }
    [Wire] public int Flags { get; set; } // bits of TaskDesignFlagsType

    // Carried, never read.
    [Wire] public string RewardDistributionString { get; set; } = "";

    public SpriteDesign? IconSprite => icon.Get(IconSpriteId);
    public List<OvResourceGroup> RewardItems { get => reward.Get(OvResourceGroup.ParseList); set => reward.Set(value); }

    /// <summary>What is to be done. The description says that first.</summary>
    public string Deed => Description.Split(". ")[0].TrimEnd('.');
    public bool IsBattlePassTask => TaskCategory is >= TaskCategory.BattlePassDaily and <= TaskCategory.BattlePassDailyReroll;

    public bool IsForMembers => (Flags & (int)TaskDesignFlagsType.ForMembers) != 0;

    /// <summary>The pattern from which the season's tasks are drawn.</summary>
    public bool IsTemplate => TaskCategory is TaskCategory.BattlePassDailyTemplate or TaskCategory.BattlePassSeasonTemplate;

    public bool IsThemeType => TaskCategory == TaskCategory.Theme;

    /// <summary>Until then the reward can still be collected.</summary>
    public DateTime PurgeDate => GameDate.After(AvailableTo, TimeSpan.FromDays(GracePeriod).TotalSeconds);

    public bool IsPurged => GracePeriod >= 1 && PurgeDate < Lookups.Current.CurrentTime;

    private static int GracePeriod => Lookups.Current.Setting?.GracePeriod ?? 0;

    /// <summary>Takes over a newer copy. What all players have reached together never falls.</summary>
    public void MapFrom(TaskDesign other)
    {
        CopyFrom(other, nameof(GlobalProgress));
        GlobalProgress = Math.Max(GlobalProgress, other.GlobalProgress);
    }
}
