using System.Globalization;
using Orvane.Game.Regional.Events.DysonSphere;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.Novice.Week.Tables;
using Orvane.Game.Store;

namespace Orvane.Game.Startup.Files;

/// <summary>What is announced, sold or won.</summary>
internal sealed partial class FileGatherer
{
    /// <summary>A table of a regional activity.</summary>
    public void Add(ActivityProfile? table)
    {
        foreach (RewardRecord row in table?.Offers() ?? [])
        {
            Add(row.Rewards);
            if (row is ActivityEntry entry)
            {
                Add(entry.IconSprite);
                Add(entry.PurchaseSprite);
            }
            if (row is SpecialOfferPackDesign offer) Add(offer.BackgroundSprite);
            if (row is DysonSphereDesign sphere)
                foreach (string rewards in (string[])[.. sphere.RewardStringMature, .. sphere.RewardStringUpgrade]) AddRewards(rewards);
        }
    }

    private void AddOffer(OvObject record)
    {
        switch (record)
        {
            case DivisionDesign division: AddDivision(division); break;
            case RewardDesign reward: AddPrize(reward); break;
            case OvPromotionDesign promotion: AddPromotion(promotion); break;
            case TaskDesign task:
                AddSprites(task.IconSpriteId);
                Add(task.RewardItems);
                break;
            case NewsDesign news: AddSprites(news.SpriteId); break;
            case ChallengeDesign challenge:
                AddSprites(challenge.PosterSpriteId ?? 0);
                AddAnimations(challenge.ButtonAnimationId ?? 0);
                Add(challenge.Rewards);
                break;
            case OvLeague league: AddSprites(league.LargeLogoSpriteId, league.LogoSpriteId, league.BackgroundSpriteId); break;
            case SeasonDesign season: AddSeason(season); break;
            default: throw new NotSupportedException($"Nobody knows which files {record.GetType().Name} needs.");
        }
    }

    private void AddDivision(DivisionDesign division)
    {
        foreach (string rewards in division.RewardStrings.Split(',')) AddRewards(rewards);
        AddSprites(division.BackgroundSpriteId, division.LogoSpriteId);
        foreach (string banner in division.BannerSpriteIds.Split(','))
            if (int.TryParse(banner, CultureInfo.InvariantCulture, out int id)) AddSprites(id);
    }

    private void AddPrize(RewardDesign reward)
    {
        AddRewards(reward.ArgumentString);
        AddSprites(reward.BackgroundSpriteId, reward.SpriteId);
        if (reward.Metadata is { } prize) AddSprites(prize.RewardForegroundSpriteId, prize.CustomQuantitySpriteId);
    }

    private void AddPromotion(OvPromotionDesign promotion)
    {
        AddSprites(promotion.IconSpriteId, promotion.SpriteId, promotion.BackgroundSpriteId, promotion.ButtonSpriteId,
            promotion.TitleSpriteId, promotion.BonusFrameSpriteId, promotion.PurchaseSpriteId);
        Add(promotion.Rewards);
    }

    private void AddSeason(SeasonDesign season)
    {
        ReadOnlySpan<int?> own =
        [
            season.SubtitleSpriteId, season.IconSpriteId, season.SeasonSpriteId, season.BackgroundSpriteId, season.ButtonSpriteId,
            season.CloseButtonSpriteId, season.TitleSpriteId, season.TextFrameSpriteId, season.BannerSpriteId,
            season.BannerBackgroundSpriteId,
        ];
        foreach (int? id in own) AddSprites(id ?? 0);
        if (season.SeasonDesignMetadata is { } sky)
            AddSprites(sky.BackgroundSpriteId, sky.CoreBackgroundSpriteId, sky.LargeFloatingSpriteId, sky.MediumFloatingSpriteId,
                sky.SmallFloatingSpriteId);
        Add(RewardManager.Instance.GetAllRewardDesignsForSeason(season.SeasonDesignId));
        Add(season.Rewards);
    }
}
