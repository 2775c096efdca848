using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Progress;

/// <summary>How far a player is in a season.</summary>
public sealed partial class UserSeason : OvObject
{
    private Parsed<List<int>> unlockedRewardDesignIds = new("");

    [Wire] public int UserSeasonId { get; set; }
    [Wire] public int SeasonDesignId { get; set; }
    [Wire] public int UserId { get; set; }
    [Wire] public int Points { get; set; }
    [Wire] public string UnlockedRewardDesignIds { get => unlockedRewardDesignIds.Text ?? ""; set => unlockedRewardDesignIds.Text = value; }

    public List<int> UnlockedRewardDesignIdsList
    {
        get => unlockedRewardDesignIds.Get(IdList.Parse);
        set => UnlockedRewardDesignIds = IdList.Format(value);
    }

    [Wire] public PurchaseVIPStatus PurchaseVIPStatus { get; set; }

    /// <summary>When the premium pass was bought.</summary>
    [Wire(Date = DateForm.Sortable)] public DateTime PurchaseVIPDate { get; set; } = new(2000, 1, 1);
}
