using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Designs.Research;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Items;

public sealed partial class ItemDesign
{
    private Parsed<List<OvRequirementSet>> requirements = new("");
    private Parsed<OvResourceGroup[]> manufactureCost = new(""), content = new("");
    private Link<ItemDesign> parent;
    private Link<MissileDesign> missile;
    private Link<CraftDesign> craft;
    private Link<CharacterDesign> crew;
    private Link<RoomDesign> room;
    private Link<TrainingDesign> training;
    private Link<SituationDesign> situation;
    private Link<SpriteDesign> image, logo, border, particle;
    private Link<OvAnimation> animation, activeAnimation;
    private int level;

    public ItemDesign? ParentDesign => parent.Get(ParentItemDesignId);

    /// <summary>The step along the upgrades, from 1.</summary>
    public int Level => level == 0 ? level = Chains.From(this, step => step.ParentDesign).Count() : level;

    /// <summary>The price of one item.</summary>
    public OvResourceGroup[] ManufactureCost => manufactureCost.Get(OvResourceGroup.ParseAll);

    /// <summary>What is inside a crate.</summary>
    public OvResourceGroup[] Content => content.Get(OvResourceGroup.ParseAll);

    /// <summary>The items of which it is made.</summary>
    public List<OvResourceGroup> Ingredients { get; private set; } = [];

    /// <summary>Something can be made of it.</summary>
    public bool CanUpgrade =>
        Lookups.Current.ListOf<ItemDesign>().Any(made => made.Ingredients.Exists(entry => entry.resourceId == ItemDesignId));

    /// <summary>It lies in the locker, where its owner sees it: also what is only a piece of something.</summary>
    public bool IsInLocker => ItemType is ItemType.Equipment or ItemType.RewardItemFragments or ItemType.RewardCharacterFragments;

    public List<OvRequirementSet> RequirementSets => requirements.Get(OvRequirementSet.ParseRequirementSets);

    /// <summary>The missile that is shot with the item.</summary>
    public MissileDesign? MissileDesign => missile.Get(MissileDesignId);

    public CraftDesign? CraftDesign => craft.Get(CraftDesignId);
    public CharacterDesign? CharacterDesign => crew.Get(CharacterDesignId);
    public RoomDesign? RoomDesign => room.Get(RoomDesignId);
    public TrainingDesign? TrainingDesign => training.Get(TrainingDesignId);
    public SituationDesign? SituationDesign => situation.Get(SituationDesignId);

    public SpriteDesign? ImageSprite => image.Get(ImageSpriteId);
    public SpriteDesign? LogoSprite => logo.Get(LogoSpriteId);
    public SpriteDesign? BorderSprite => border.Get(BorderSpriteId);
    public SpriteDesign? SkinParticleSprite => particle.Get(ParticleSpriteId);
    public OvAnimation? Animation => animation.Get(AnimationId);
    public OvAnimation? ActiveAnimation => activeAnimation.Get(ActiveAnimationId);

    /// <summary>A crew member can wear it.</summary>
    public bool IsGear => (int)ItemSubType is > 0 and < 64;

    public bool IsRecyclable => IsGear;

    public bool IsResourceItem => ItemSubType is ItemSubType.GasPack or ItemSubType.MineralPack
        or (>= ItemSubType.FillMineralStorage and <= ItemSubType.BoostGasPercentage);

    /// <summary>What ships are paid with. Players have it aboard each of theirs.</summary>
    public bool IsOfPurse => ItemType is ItemType.Gas or ItemType.Mineral || ItemSubType == ItemSubType.BlueprintShip;

    public bool IsBattleItem => ItemSubType is >= ItemSubType.IncreaseXPReward and <= ItemSubType.IncreaseLootReward;
    public bool IsXPBook => ItemSubType == ItemSubType.InstantXP;
    public bool HasFlag(ItemDesignFlagType flag) => (Flags & (int)flag) != 0;
    public bool IsConsumable => HasFlag(ItemDesignFlagType.Consumable);
    public bool IsTradable => HasFlag(ItemDesignFlagType.AllowTrading);

    /// <summary>A module that a battle has worn out.</summary>
    public bool IsDestroyed => HasFlag(ItemDesignFlagType.UsedItem);

    /// <summary>The player may see what is inside.</summary>
    public bool ShowReward => !HasFlag(ItemDesignFlagType.DontShowRewards);

    public bool IsResearched => Lookups.Current.ListOf<OvResearch>().Fulfill(RequiredResearchDesignId);

    /// <summary>Leaves out what comes to nothing.</summary>
    private string WriteIngredients() => string.Join('|', Ingredients.Select(entry => $"{entry.resourceId}x{entry.quantity}"));

    private void ReadIngredients(string text)
    {
        if (text.Length > 0) Ingredients = [.. OvResourceGroup.ParseRewardStrings(text)];
    }
}
