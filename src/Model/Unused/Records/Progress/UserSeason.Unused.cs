using Orvane.Model.Designs.Offers;

namespace Orvane.Model.Records.Progress;

public sealed partial class UserSeason
{
    public SeasonDesign? SeasonDesign => design.Get(SeasonDesignId);
}
