using System.Collections.Frozen;
using System.Globalization;
using Orvane.Model.Designs.Ai;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Galaxy;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Designs.Research;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs;

/// <summary>What can be shown for a design that its table lacks: it has a name in the player's language and a picture.</summary>
public static class Placeholders
{
    private const int MissingSpriteId = 8028;

    private static readonly FrozenDictionary<Type, Func<int, OvObject>> makers = new Dictionary<Type, Func<int, OvObject>>
    {
        [typeof(CharacterDesign)] = id => new CharacterDesign
        {
            CharacterDesignId = id, CharacterDesignName = Name("Crew"), Rarity = Rarity.None, Hp = 1, FinalHp = 1,
        },
        [typeof(ItemDesign)] = id => new ItemDesign
        {
            ItemDesignId = id, ItemDesignName = Name("Item"), Rarity = Rarity.None, ImageSpriteId = MissingSpriteId,
            LogoSpriteId = MissingSpriteId,
        },
        [typeof(CollectionDesign)] = id => new CollectionDesign
        {
            CollectionDesignId = id, CollectionName = Name("Collection"), CollectionDescription = Excuse("Collection"),
            SpriteId = MissingSpriteId, IconSpriteId = MissingSpriteId,
        },
        [typeof(ConditionTypeDesign)] = id => new ConditionTypeDesign
        {
            ConditionTypeId = id, ConditionTypeName = Name("Condition"), ConditionTypeDescription = Name("Condition"),
            ConditionTypeCategory = ConditionTypeCategory.None,
        },
        [typeof(ActionTypeDesign)] = id => new ActionTypeDesign
        {
            ActionTypeId = id, ActionTypeName = Name("Action"), ActionTypeDescription = Name("Action"),
            ConditionTypeCategory = ConditionTypeCategory.None,
        },
        [typeof(MissileDesign)] = id => new MissileDesign
        {
            MissileDesignId = id, MissileDesignName = Name("Missile"), SpriteId = MissingSpriteId, LogoSpriteId = MissingSpriteId,
        },
        [typeof(CraftDesign)] = id => new CraftDesign { CraftDesignId = id, CraftName = Name("Craft"), SpriteId = MissingSpriteId },
        [typeof(RoomDesign)] = id => new RoomDesign
        {
            RoomDesignId = id, RoomName = Name("Room"), RoomDescription = Excuse("Room"), RoomShortName = "???", Rows = 1, Columns = 1,
            ImageSpriteId = MissingSpriteId, LogoSpriteId = MissingSpriteId, ConstructionSpriteId = MissingSpriteId,
        },
        [typeof(ShipDesign)] = id => new ShipDesign
        {
            ShipDesignId = id, ShipDesignName = Name("Ship"), ShipDescription = Excuse("Ship"), MiniShipSpriteId = MissingSpriteId,
        },
        [typeof(ResearchDesign)] = id => new ResearchDesign
        {
            ResearchDesignId = id, ResearchName = Name("Research"), ResearchDescription = Excuse("Research"),
        },
        [typeof(TrainingDesign)] = id => new TrainingDesign
        {
            TrainingDesignId = id, TrainingName = Name("Training"), TrainingDescription = Excuse("Training"),
            TrainingSpriteId = MissingSpriteId,
        },
        [typeof(MissionDesign)] = id => new MissionDesign
        {
            MissionDesignId = id, MissionTitle = Name("Mission"), AvailableFrom = GameDate.Origin, AvailableTo = GameDate.Origin,
        },
        [typeof(AchievementDesign)] = id => new AchievementDesign
        {
            AchievementDesignId = id, AchievementTitle = Name("Achievement"), AchievementDescription = Excuse("Achievement"),
            AchievementGoal = 999, SpriteId = MissingSpriteId,
        },
        [typeof(TaskDesign)] = id => new TaskDesign
        {
            TaskDesignId = id, Name = Name("Objective"), Description = Excuse("Objective"), IconSpriteId = MissingSpriteId,
            AvailableFrom = GameDate.Origin, AvailableTo = GameDate.Origin,
        },
        [typeof(OvPromotionDesign)] = id => new OvPromotionDesign
        {
            PromotionDesignId = id, Name = Name("Promotion"), Title = Name("Promotion"), Description = Excuse("Promotion"),
            FromDate = GameDate.Origin, ToDate = GameDate.Origin,
        },
        [typeof(ChallengeDesign)] = id => new ChallengeDesign
        {
            ChallengeDesignId = id, Name = Name("Challenge"), Description = Excuse("Challenge"), PosterSpriteId = MissingSpriteId,
            StartDate = GameDate.Origin, EndDate = GameDate.Origin,
        },
        [typeof(StarSystemDesign)] = id => new StarSystemDesign
        {
            StarSystemId = id, StarSystemTitle = Name("Star System"), IconSpriteId = MissingSpriteId,
            StarSystemDescription = Lookups.Current.Translate("This star system is currently inaccessible. Please check back again later."),
        },
        [typeof(StarSystemLinkDesign)] = id => new StarSystemLinkDesign { StarSystemLinkId = id },
        [typeof(PlanetDesign)] = id => new PlanetDesign
        {
            PlanetId = id, PlanetName = Name("Planet"), PlanetDescription = Excuse("Planet"), SpriteId = MissingSpriteId,
            IconSpriteId = MissingSpriteId,
        },
        [typeof(OvAnimation)] = id => new OvAnimation { AnimationId = id, AnimationSpriteIds = [MissingSpriteId] },
        [typeof(SpriteDesign)] = id => new SpriteDesign
        {
            SpriteId = id, SpriteKey = Name("Image"), ImageFileId = 1537, X = 617, Y = 136, Width = 15, Height = 19,
        },
    }.ToFrozenDictionary();

    public static T For<T>(int id) where T : OvObject => (T)makers[typeof(T)](id);

    private static string Name(string kind) => Fill("Unknown {0}", kind);

    private static string Excuse(string kind) => Fill("This {0} is currently available. Please check again later.", kind);

    private static string Fill(string text, string kind) =>
        string.Format(CultureInfo.InvariantCulture, Lookups.Current.Translate(text), Lookups.Current.Translate(kind));
}
