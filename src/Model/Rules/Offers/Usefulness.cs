using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Designs.Research;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Designs.Skins;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Requirements;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Helper;

namespace Orvane.Model.Rules.Offers;

/// <summary>
/// Whether a thing is of use to a captain, at once or when its time comes. Shops tell it beside the price or in the question, and sell
/// it all the same: somebody may want it for later, or for others.
/// </summary>
public static class Usefulness
{
    private const string Unmet = "Requirements Not Met";

    private static readonly Objection owned = new("Owned", "You own these looks already."),
        noAlbum = new("Needs Sticker Album", "Research Sticker Album first: without it no sticker holds."),
        noPaint = new("Needs Paint Shop", "Research Paint Shop first: without it your hull can't change its looks."),
        noSockets = new("Needs Module Sockets", "Research Module Sockets first: without them no room has a place for this."),
        known = new("Owned", "You have these orders already. They can be given again and again."),
        waiting = new("Owned", "You have one already, and one is enough."),
        several = new("One is enough.", "One is enough."),
        tooLarge = new("Needs a larger ship", "This is for a room that your ship is still too small for."),
        noLab = new("Needs a laboratory", "Build a laboratory first: without it there is no research to hurry."),
        smallLab = new("Needs a larger laboratory", "No research in your laboratory takes so long. Most of it would be lost."),
        shortWorks = new("Time for later", "No room on your ship takes so long to build. Most of it would be lost."),
        learned = new("Nothing left to research", "Your laboratory has finished all there is to research."),
        noWearer = new("Nobody has a slot", "Nobody aboard has a slot for this."),
        noMerge = new("Needs Good Company", "Research Good Company first: without it nobody merges."),
        folded = new("One is enough.", "You have what is made of this already, and one is enough."),
        endOfTrack = new("End of the track", "You have reached the end of the season's track. Nothing more opens there.");

    /// <summary>Why it would be bought in vain; null when it is of use. Of several things together, one that is of use is enough.</summary>
    public static Objection? WhyNot(OvMainShip ship, params ReadOnlySpan<OvResourceGroup> goods)
    {
        Objection? first = null;
        foreach (OvResourceGroup part in goods)
        {
            if (Against(ship, part) is not { } objection) return null;
            first ??= objection;
        }
        return first;
    }

    /// <summary>The ship has one of what can be used again and again, or for one thing only, or would get several at once.</summary>
    public static Objection? WhyNoOther(OvShip ship, ItemDesign item, int quantity = 1)
    {
        bool hasOne = ship.GetItemByItemDesignId(item.ItemDesignId) is { Quantity: > 0 };
        if (!hasOne && quantity < 2) return null;
        return item.ItemSubType switch
        {
            ItemSubType.AIBook => hasOne ? known : several,
            ItemSubType.BlueprintRoom or ItemSubType.BlueprintShip or ItemSubType.ShipSkin => hasOne ? waiting : several,
            _ => null,
        };
    }

    /// <summary>The research without which nothing holds it; null when that is done, or there is none.</summary>
    public static Objection? MissingResearch(OvShip ship, ItemDesign item)
    {
        Lookups game = Lookups.Current.Of(ship);
        return item.ItemSubType switch
        {
            ItemSubType.Sticker when !Knows(game, ResearchDesignType.StickerCapacity) => noAlbum,
            ItemSubType.ShipSkin when !Knows(game, ResearchDesignType.Paint) => noPaint,
            ItemSubType.Module when !Knows(game, ResearchDesignType.ModuleCapacity) => noSockets,
            _ => null,
        };
    }

    /// <summary>
    /// Season points lead on to another reward. Small ships have no season yet, and at the end of the track points open nothing more.
    /// </summary>
    public static Objection? AgainstSeason(OvMainShip ship)
    {
        Lookups game = Lookups.Current.Of(ship);
        if (ship.ShipDesign?.ShipLevel < Constant.MinShipLevelForSeason)
            return new(game.Translate("Needs ship level {0}", Constant.MinShipLevelForSeason),
                game.Translate("You can see the season from ship level {0} on. Until then this opens nothing.",
                    Constant.MinShipLevelForSeason));
        int points = game.CurrentUser!.UserSeason?.Points ?? 0;
        return game.ListOf<SeasonDesign>().Active(game.CurrentTime) is { } season
            && game.ListOf<RewardDesign>().OnTrack(season.SeasonDesignId).Any(reward => reward.SeasonPoints > points) ? null : endOfTrack;
    }

    private static Objection? Against(OvMainShip ship, OvResourceGroup goods)
    {
        Lookups game = Lookups.Current.Of(ship);
        return goods.resourceType switch
        {
            CurrencyType.Item when game.Find<ItemDesign>(goods.resourceId) is { } item =>
                WhyNoOther(ship, item) ?? MissingResearch(ship, item) ?? Against(game, ship, item),
            CurrencyType.Skin => AgainstLooks(game, ship, goods.resourceId),
            CurrencyType.PassPoints => AgainstSeason(ship),
            _ => null,
        };
    }

    private static Objection? Against(Lookups game, OvMainShip ship, ItemDesign item) => item.ItemSubType switch
    {
        ItemSubType.Skin => AgainstLooks(game, ship, item.ModuleArgument),
        ItemSubType.Artifact when WrapsOf(game, item) is { Count: > 0 } wraps => !Knows(game, ResearchDesignType.Paint) ? noPaint
            : wraps.TrueForAll(wrap => WhyNoOther(ship, wrap) != null) ? folded : null,
        // Orders and blueprints are for a room, which may come later.
        ItemSubType.AIBook or ItemSubType.BlueprintRoom when game.Find<RoomDesign>(item.RoomDesignId) is { } room
            && room.MinShipLevel > ship.ShipDesign?.ShipLevel => tooLarge,
        ItemSubType.BlueprintShip when game.ListOf<ShipDesign>().FirstOrDefault(hull => HullWorks.IsBuiltFrom(hull, item)) is { } planned =>
            AgainstPlans(game, ship, planned),
        ItemSubType.Situation when item.SituationDesign?.ChangeType != ChangeType.ResearchBoost => null,
        ItemSubType.SpeedUpResearch or ItemSubType.ResearchSpeedUp or ItemSubType.Situation => AgainstHaste(game, ship, item),
        ItemSubType.SpeedUpConstruction or ItemSubType.RoomSpeedUp => AgainstJar(game, ship, item),
        ItemSubType.ReducePrestige when !game.ListOf<OvResearch>().Fulfill(CrewGrowth.MergingResearch) => noMerge,
        ItemSubType.SkipBattlePassTiers => AgainstSeason(ship),
        _ when item is { IsGear: true, EnhancementType: EnhancementType.Ability }
            && ship.ShipDesign?.ShipLevel * CrewLevels.ForShipLevel < CrewLevels.FirstAbility => new(tooLarge.Title,
                game.Translate("Abilities begin at level {0}, and nobody on your ship can get there yet.", CrewLevels.FirstAbility)),
        _ when item.IsGear && !ship.Characters.Any(member =>
            !member.IsBorrowedCrew && member.CharacterDesign?.CanWear(item.ItemSubType) == true) => noWearer,
        _ => null,
    };

    /// <summary>The wraps for the hull that it is a part of; none when it is also a part of something else.</summary>
    private static List<ItemDesign> WrapsOf(Lookups game, ItemDesign part)
    {
        List<ItemDesign> made = [.. game.ListOf<ItemDesign>()
            .Where(design => design.Ingredients.Exists(entry => entry.resourceId == part.ItemDesignId))];
        return made.TrueForAll(static design => design.ItemSubType == ItemSubType.ShipSkin) ? made : [];
    }

    /// <summary>Research is hurried once, or runs faster for a while.</summary>
    private static Objection? AgainstHaste(Lookups game, OvMainShip ship, ItemDesign item)
    {
        if (!HasResearchLeft(game)) return learned;
        if (ship.OvMainRooms.FirstOrDefault(static room => room.RoomType == RoomType.Research) is not { RoomDesign.Level: var level })
            return noLab;
        return game.ListOf<ResearchDesign>().Any(design =>
            design.RequiredLabLevel <= level && design.ResearchTime * 2 > item.EnhancementValue) ? null : smallLab;
    }

    /// <summary>A room under construction is hurried. Its last minutes are free in any case.</summary>
    private static Objection? AgainstJar(Lookups game, OvMainShip ship, ItemDesign item) => game.ListOf<RoomDesign>().Any(room =>
        RoomWorks.IsReached(room, ship) && (room.ConstructionTime - RidudivPrices.FreeSeconds) * 2 > item.EnhancementValue)
        ? null : shortWorks;

    /// <summary>Stickers are things: one can have several of them.</summary>
    private static Objection? AgainstLooks(Lookups game, OvMainShip ship, int skinSetId)
    {
        if (game.ListOf<Skin>().Any(skin => skin.SkinSetId == skinSetId && skin.SkinType == SkinType.Sticker))
            return Knows(game, ResearchDesignType.StickerCapacity) ? null : noAlbum;
        if (game.CurrentUser!.HasUnlockedSkin(skinSetId)) return owned;
        // What unlocks them may still lie in the locker.
        if (ship.OvMainItems.Any(Unlocks)) return waiting;
        return game.Find<SkinSet>(skinSetId) is { } set
            && !set.IsFor(text => ExpressionHelper.EvaluateExpression(ship, game.CurrentUser, text))
            ? AgainstMissing(game, set.RequirementSets) : null;

        bool Unlocks(OvItem item) =>
            item is { Quantity: > 0, ItemDesign: { ItemSubType: ItemSubType.Skin } sample } && sample.ModuleArgument == skinSetId;
    }

    /// <summary>Most things wait for a larger ship, and its level fits beside a price.</summary>
    private static Objection AgainstMissing(Lookups game, IReadOnlyCollection<OvRequirementSet> missing) =>
        new(RequirementsHelper.GetFirstUnsatisfiedRequirement(missing) is { type: RequirementConditionType.ShipLevel } level
            ? game.Translate("Needs ship level {0}", level.goal) : Unmet, RequirementsHelper.GetUnsatisfiedRequirementsString(missing));

    private static Objection? AgainstPlans(Lookups game, OvMainShip ship, ShipDesign planned) =>
        game.CurrentUser!.HasUnlockedShipDesign(planned.ShipDesignId) ? waiting
        : ship.ShipDesign is { } hull && hull.ShipLevel != planned.ShipLevel ? new(Unmet, HullWorks.TellSize(hull, planned)) : null;

    private static bool HasResearchLeft(Lookups game) => game.ListOf<ResearchDesign>().Any(design =>
        design.IsFor(game.IsAtStarbase) && !game.ListOf<OvResearch>().Fulfill(design.ResearchDesignId));

    private static bool Knows(Lookups game, ResearchDesignType research) => game.ListOf<OvResearch>().HighestOfType(research) != null;
}
