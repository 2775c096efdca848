/*
 * Builds a substitute record for a design id that has no row, so that a caller gets an object with
 * that id instead of null. For looks up a maker by the requested type and runs it with the id; the
 * maker fills in the fields, taking its texts from UnknownName and Excuse, which both go through
 * Fill to the current translations. The table of makers is built once and can't change afterwards,
 * but the records are made anew on each call.
 */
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
    /// <summary>
    /// Goes into the picture id fields that the makers below set. It is an id like any other, so it
    /// has to be resolved through the sprite table; only the SpriteDesign maker does without it and
    /// spells out a rectangle of an image file.
    /// </summary>
    private const int MissingSpriteId = 8028;

    /// <summary>
    /// The key must be the very type that the lambda creates: the compiler only checks for
    /// OvObject, so a mismatch shows up as a failed cast in For. Texts are translated inside the
    /// lambdas, when a record is made, so they follow the language of that moment and not that of
    /// the type's first use. Fields left out keep their defaults. Some values avoid those: a room
    /// gets 1 row and 1 column, so it covers one cell rather than none, and a character has 1 Hp.
    /// Where both ends of a period are set, they are the same instant.
    /// </summary>
    private static readonly FrozenDictionary<Type, Func<int, OvObject>> makers = new Dictionary<Type, Func<int, OvObject>>
    {
        [typeof(CharacterDesign)] = id => new CharacterDesign
        {
            CharacterDesignId = id, CharacterDesignName = UnknownName("Crew"), Rarity = Rarity.None, Hp = 1, FinalHp = 1,
        },
        [typeof(ItemDesign)] = id => new ItemDesign
        {
            ItemDesignId = id, ItemDesignName = UnknownName("Item"), Rarity = Rarity.None, ImageSpriteId = MissingSpriteId,
            LogoSpriteId = MissingSpriteId,
        },
        [typeof(CollectionDesign)] = id => new CollectionDesign
        {
            CollectionDesignId = id, CollectionName = UnknownName("Collection"), CollectionDescription = Excuse("Collection"),
            SpriteId = MissingSpriteId, IconSpriteId = MissingSpriteId,
        },
        [typeof(ConditionTypeDesign)] = id => new ConditionTypeDesign
        {
            ConditionTypeId = id, ConditionTypeName = UnknownName("Condition"), ConditionTypeDescription = UnknownName("Condition"),
            ConditionTypeCategory = ConditionTypeCategory.None,
        },
        [typeof(ActionTypeDesign)] = id => new ActionTypeDesign
        {
            ActionTypeId = id, ActionTypeName = UnknownName("Action"), ActionTypeDescription = UnknownName("Action"),
            ConditionTypeCategory = ConditionTypeCategory.None,
        },
        [typeof(MissileDesign)] = id => new MissileDesign
        {
            MissileDesignId = id, MissileDesignName = UnknownName("Missile"), SpriteId = MissingSpriteId, LogoSpriteId = MissingSpriteId,
        },
        [typeof(CraftDesign)] = id => new CraftDesign { CraftDesignId = id, CraftName = UnknownName("Craft"), SpriteId = MissingSpriteId },
        [typeof(RoomDesign)] = id => new RoomDesign
        {
            RoomDesignId = id, RoomName = UnknownName("Room"), RoomDescription = Excuse("Room"),
            RoomShortName = "???", Rows = 1, Columns = 1,
            ImageSpriteId = MissingSpriteId, LogoSpriteId = MissingSpriteId, ConstructionSpriteId = MissingSpriteId,
        },
        [typeof(ShipDesign)] = id => new ShipDesign
        {
            ShipDesignId = id, ShipDesignName = UnknownName("Ship"), ShipDescription = Excuse("Ship"), MiniShipSpriteId = MissingSpriteId,
        },
        [typeof(ResearchDesign)] = id => new ResearchDesign
        {
            ResearchDesignId = id, ResearchName = UnknownName("Research"), ResearchDescription = Excuse("Research"),
        },
        [typeof(TrainingDesign)] = id => new TrainingDesign
        {
            TrainingDesignId = id, TrainingName = UnknownName("Training"), TrainingDescription = Excuse("Training"),
            TrainingSpriteId = MissingSpriteId,
        },
        [typeof(MissionDesign)] = id => new MissionDesign
        {
            MissionDesignId = id, MissionTitle = UnknownName("Mission"), AvailableFrom = GameDate.Origin, AvailableTo = GameDate.Origin,
        },
        [typeof(AchievementDesign)] = id => new AchievementDesign
        {
            AchievementDesignId = id, AchievementTitle = UnknownName("Achievement"), AchievementDescription = Excuse("Achievement"),
            AchievementGoal = 999, SpriteId = MissingSpriteId,
        },
        [typeof(TaskDesign)] = id => new TaskDesign
        {
            TaskDesignId = id, Name = UnknownName("Objective"), Description = Excuse("Objective"), IconSpriteId = MissingSpriteId,
            AvailableFrom = GameDate.Origin, AvailableTo = GameDate.Origin,
        },
        [typeof(OvPromotionDesign)] = id => new OvPromotionDesign
        {
            PromotionDesignId = id, Name = UnknownName("Promotion"), Title = UnknownName("Promotion"), Description = Excuse("Promotion"),
            FromDate = GameDate.Origin, ToDate = GameDate.Origin,
        },
        [typeof(ChallengeDesign)] = id => new ChallengeDesign
        {
            ChallengeDesignId = id, Name = UnknownName("Challenge"), Description = Excuse("Challenge"), PosterSpriteId = MissingSpriteId,
            StartDate = GameDate.Origin, EndDate = GameDate.Origin,
        },
        [typeof(StarSystemDesign)] = id => new StarSystemDesign
        {
            StarSystemId = id, StarSystemTitle = UnknownName("Star System"), IconSpriteId = MissingSpriteId,
            StarSystemDescription = Lookups.Current.Translate("This star system is currently inaccessible. Please check back again later."),
        },
        [typeof(StarSystemLinkDesign)] = id => new StarSystemLinkDesign { StarSystemLinkId = id },
        [typeof(PlanetDesign)] = id => new PlanetDesign
        {
            PlanetId = id, PlanetName = UnknownName("Planet"), PlanetDescription = Excuse("Planet"), SpriteId = MissingSpriteId,
            IconSpriteId = MissingSpriteId,
        },
        [typeof(OvAnimation)] = id => new OvAnimation { AnimationId = id, AnimationSpriteIds = [MissingSpriteId] },
        [typeof(SpriteDesign)] = id => new SpriteDesign
        {
            SpriteId = id, SpriteKey = UnknownName("Image"), ImageFileId = 1537, X = 617, Y = 136, Width = 15, Height = 19,
        },
    }.ToFrozenDictionary();

    /// <summary>
    /// Throws KeyNotFoundException for a type without a maker, so a design type that is to be asked
    /// for here needs its entry in the table first. The id is taken over unchecked, zero and
    /// negative ones included. Two calls with the same id give two separate objects; whoever needs
    /// one identity has to keep the first.
    /// </summary>
    public static T For<T>(int id) where T : OvObject => (T)makers[typeof(T)](id);

    /// <summary>
    /// Takes the kind in English, as the key for its own translation: "Item" leads to "Unknown
    /// Item" in English.
    /// </summary>
    private static string UnknownName(string kind) => Fill("Unknown {0}", kind);

    /// <summary>
    /// The kind takes the place of {0}, which a changed text must keep for the kind to show.
    /// </summary>
    private static string Excuse(string kind) => Fill("This {0} is currently available. Please check again later.", kind);

    /// <summary>
    /// Translates twice: first the kind alone, then the sentence with the translated kind as its
    /// argument. The sentence is looked up with {0} still in it, so one entry serves all kinds;
    /// putting the kind in beforehand would ask for a separate entry for each.
    /// </summary>
    private static string Fill(string text, string kind) => Lookups.Current.Translate(text, Lookups.Current.Translate(kind));
}
