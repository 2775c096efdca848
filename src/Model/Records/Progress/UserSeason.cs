using Orvane.Model.Designs.Offers;
using Orvane.Model.Rules.Competition;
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

    [Wire]
    public string UnlockedRewardDesignIds
    {
        get => unlockedRewardDesignIds.Text ?? "";
        set => unlockedRewardDesignIds.Read(value, IdList.Parse);
    }

    public List<int> UnlockedRewardDesignIdsList
    {
        get => unlockedRewardDesignIds.Get(IdList.Parse);
        set => UnlockedRewardDesignIds = IdList.Format(value);
    }

    [Wire] public PurchaseVIPStatus PurchaseVIPStatus { get; set; }

    /// <summary>When the premium pass was bought.</summary>
    [Wire(Date = DateForm.Sortable)] public DateTime PurchaseVIPDate { get; set; } = new(2000, 1, 1);

    /// <summary>The player has the premium pass of the season that runs now.</summary>
    public bool IsVIP
    {
        get
        {
            DateTime now = Lookups.Current.CurrentTime;
            return PurchaseVIPStatus == PurchaseVIPStatus.VIP && now > PurchaseVIPDate
                && Lookups.Current.ListOf<SeasonDesign>().Active(now)?.SeasonDesignId == SeasonDesignId;
        }
    }

    /// <summary>Takes over a newer copy.</summary>
    public void MapFrom(UserSeason? other)
    {
        if (other != null) CopyFrom(other);
    }
}
