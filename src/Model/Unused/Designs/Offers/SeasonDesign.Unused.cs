using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Offers;

public sealed partial class SeasonDesign
{
    private Link<SpriteDesign> subtitle;
    public SpriteDesign? SubtitleSprite => subtitle.Get(SubtitleSpriteId ?? 0);

    /// <summary>Takes over what can change while a season runs.</summary>
    public void MapFrom(SeasonDesign? other)
    {
        if (other == null) return;
        SeasonDesignId = other.SeasonDesignId;
        SeasonType = other.SeasonType;
        RequirementString = other.RequirementString;
        SeasonName = other.SeasonName;
        SeasonDescription = other.SeasonDescription;
        IconSpriteId = other.IconSpriteId;
        FromDate = other.FromDate;
        EndDate = other.EndDate;
        RewardString = other.RewardString;
    }
}
