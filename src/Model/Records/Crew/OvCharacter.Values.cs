using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Designs.Research;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Crew;

/// <summary>What follows from a member's design, its level and the time.</summary>
public partial class OvCharacter
{

    private Link<CharacterDesign> design;
    private Link<TrainingDesign> training;
    private Link<SpriteDesign> profileSprite;

    /// <summary>Somebody who doesn't exist yet, for a look at the design.</summary>
    public OvCharacter(CharacterDesign design) : this()
    {
        CharacterDesignId = design.CharacterDesignId;
        this.design.Set(CharacterDesignId, design);
    }

    public CharacterDesign? CharacterDesign => design.Get(CharacterDesignId);
    public List<OvCharacterPart> CharacterParts => CharacterDesign?.CharacterParts ?? [];
    public TrainingDesign? TrainingDesign => training.Get(TrainingDesignId);

    public SpriteDesign? ProfileSprite
    {
        get => profileSprite.Get(CharacterDesign?.ProfileSpriteId ?? 0);
        set => profileSprite.Set(CharacterDesign?.ProfileSpriteId ?? 0, value);
    }

    public virtual bool IsAvailable => Lookups.Current.BattleTime >= AvailableDate;

    public virtual bool IsTraining => TrainingStartDate < Lookups.Current.BattleTime && Lookups.Current.BattleTime < TrainingEndDate;
    public DateTime TrainingStartDate => TrainingEndDate.AddSeconds(-(TrainingDesign?.Duration ?? 0));

    /// <summary>In seconds, as is <see cref="DeploymentTimeRemaining"/>; below 0 once it is over.</summary>
    public double TrainingTimeRemaining => (TrainingEndDate - Lookups.Current.CurrentTime).TotalSeconds;

    /// <summary>A member who was lent to a fleet comes back after a day.</summary>
    public bool DeploymentExpired => Lookups.Current.BattleTime - DeploymentDate >= CrewLeave.LoanTime;

    public double DeploymentTimeRemaining => (DeploymentDate + CrewLeave.LoanTime - Lookups.Current.CurrentTime).TotalSeconds;

    public bool IsOwnedByPlayer => OwnerShipId == Lookups.Current.Of(this).PlayerShip?.ShipId;
    public bool IsBorrowedCrew => ShipId != OwnerShipId && !IsOwnedByPlayer;
    public bool IsOwnCrewNotDonated => IsOwnCrew && DeploymentExpired;
    public bool IsCaptain => CharacterDesign?.IsCaptain ?? false;
    public virtual bool IsFavourite => (Flags & (int)CharacterFlags.Favourite) != 0;

    /// <summary>The member is at home, awake, and learns nothing else.</summary>
    public bool IsFree => IsOwnCrewNotDonated && IsAvailable && !IsTraining;

    /// <summary>There is one captain, who can neither be merged nor leave.</summary>
    public bool CanBeEnhanced => !IsCaptain && IsFree;

    public virtual bool CanBeDestroyed => CanBeEnhanced && !IsFavourite;
    public bool CanBeBlended => RoomId == 0 && CanBeDestroyed;

    public bool AICommandLimitReached => CharacterActions.Count >= (Lookups.Current.Of(this).PlayerShip?.MaximumAICommands ?? 0);

    /// <summary>What the enhancements taken so far have made room for.</summary>
    public int BonusTrainingCapacity => CharacterDesign?.BoostValues.Take(BoostLevel).Sum() ?? 0;

    public int TotalTrainingCapacity => (CharacterDesign?.TrainingCapacity ?? 0) + BonusTrainingCapacity;

    public int TrainingUsed => HpImprovement + PilotImprovement + RepairImprovement + WeaponImprovement + ScienceImprovement
        + EngineImprovement + AttackImprovement + AbilityImprovement + StaminaImprovement;

    public int TrainingLeft => Math.Max(0, TotalTrainingCapacity - TrainingUsed);

    /// <summary>Whoever is fully trained still gathers experience, until it leads to no other level.</summary>
    public bool CanLearn(TrainingDesign lesson) =>
        (TrainingLeft > 0 && lesson.HighestChance > 0) || (lesson.XpChance > 0 && CrewLevels.ExperienceLeft(this) > 0);

    /// <summary>The experience with which it reached its level, and with which it reaches the next.</summary>
    public int MinXP => CrewLevels.ExperienceFor(Level, Rarity);

    public int MaxXP => CrewLevels.ExperienceFor(Math.Min(Level + 1, CrewLevels.Highest), Rarity);

    /// <summary>How far it has come from its level to the next one, from 0 to 1.</summary>
    public float LevelShare =>
        Level >= CrewLevels.Highest || MaxXP <= MinXP ? 1 : Math.Clamp((Xp - MinXP) / (float)(MaxXP - MinXP), 0, 1);

    /// <summary>In hundredths, as are <see cref="Repair"/> and <see cref="MaxHp"/>.</summary>
    public int Attack => BattleMath.Hundredths(currentStats.ATK);

    public int Repair => BattleMath.Hundredths(currentStats.RPR);
    public double MaxHp => currentStats.HP * 100;
    public int FireResistance => IsAvailable ? CharacterDesign?.FireResistance ?? 0 : 0;

    private Rarity Rarity => CharacterDesign?.Rarity ?? Rarity.Common;
    private bool IsOwnCrew => ShipId == OwnerShipId || IsOwnedByPlayer;

    /// <summary>The share of the design's final values at a level.</summary>
    public double GetFinalPercentageForLevel(int level) =>
        CharacterDesign is { } own ? LevelCurve.FinalShare(own.ProgressionType, level, own.MaxCharacterLevel) : 0;

    public double GetStatForLevel(int level, double basic, double final, double bonus, int digits) =>
        BattleMath.Round(LevelCurve.Value(GetFinalPercentageForLevel(level), basic, final, bonus), digits);

    /// <summary>How strong the special ability is at a level. The enhancement is in percent.</summary>
    public double GetSpecialAbilityPowerArgumentForLevel(int level, double enhance, bool ignoreLevelReq, int? training = null)
    {
        if (CharacterDesign is not { } own || (level < CrewLevels.FirstAbility && !ignoreLevelReq)) return 0;
        double share = GetFinalPercentageForLevel(level);
        double power = ((1 - share) * own.SpecialAbilityArgument) + (share * own.SpecialAbilityFinalArgument);
        power = power * ((training ?? AbilityImprovement) + 100) / 100;
        return BattleMath.Round((enhance + 100) * power / 100, 1);
    }
}
