using Orvane.Model.Designs.Offers;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Progress;

public sealed partial class UserSeason
{
    private Link<SeasonDesign> design;

    public SeasonDesign? SeasonDesign => design.Get(SeasonDesignId);

    /// <summary>The player has the premium pass of the season that runs now.</summary>
    public bool IsVIP => PurchaseVIPStatus == PurchaseVIPStatus.VIP && Lookups.Current.CurrentTime is var now && now > PurchaseVIPDate
        && Lookups.Current.ListOf<SeasonDesign>().Active(now)?.SeasonDesignId == SeasonDesignId;

    /// <summary>Takes over a newer copy.</summary>
    public void MapFrom(UserSeason? other)
    {
        if (other != null) CopyFrom(other);
    }
}
