/*
 * Resolves a season's design through a link, from the current SeasonDesignId.
 */
using Orvane.Model.Designs.Offers;

namespace Orvane.Model.Records.Progress;

public sealed partial class UserSeason
{
    private Link<SeasonDesign> design;
    public SeasonDesign? SeasonDesign => design.Get(SeasonDesignId);
}
