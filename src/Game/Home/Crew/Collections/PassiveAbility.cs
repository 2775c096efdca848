using Orvane.Game.Home.Items;
using Orvane.Model.Rules;
using static Orvane.Model.Shared.Enums.CollectionTriggerType;
using static Orvane.Model.Shared.Enums.EnhancementType;

namespace Orvane.Game.Home.Crew.Collections;

/// <summary>What a collection does for its members, as the player reads it. Numbers are those that so many members give.</summary>
internal sealed class PassiveAbility(CollectionDesign collection, CollectionBonus bonus)
{
    private const double FramesASecond = BattleMath.FramesPerSecond;

    /// <summary>From this number of uses on there is no limit.</summary>
    private const int Unlimited = 10_000;

    private const string IncomingDamage =
        "{0}% chance to reduce the next {1} instances of damage by {2}. This includes any damage that triggers this ability.";

    private const string DamageReduction = "{0}% chance to apply a {1}% damage reduction to self or friendly crew for {2:0.#} seconds.";

    /// <summary>What sets an ability off, in the order of <see cref="CollectionTriggerType"/>.</summary>
    private static readonly string[] triggers =
    [
        "", "Triggers once every second.", "Triggers when receiving damage.", "Triggers on successful crew kill.", "Triggers on death.",
        "Triggers on crew attack.", "Triggers on room attack.", "Triggers on any attack.", "Triggers when stunned.",
        "Triggers once every movement step.", "Triggers on death of friendly crew in the current room.",
        "Triggers when encountering a new enemy.", "Triggers on room repair.", "Triggers when receiving healing.",
        "Triggers on special ability activation.", "Triggers when entering a new room.", "Triggers after teleporting.",
        "Triggers when current room is destroyed.", "Triggers once every second when idling.",
        "Triggers at the start of battle in the origin room.", "Triggers when receiving fire damage.",
        "Triggers when receiving crew damage.", "Triggers when receiving damage from a weapon room attack.",
        "Triggers when a friendly crew activates an ability in the same room.",
        "Triggers when an enemy crew activates an ability in the same room.",
        "Triggers when the crew causes a module in the current room to trigger.",
    ];

    private readonly double value = bonus.enhancementValue;
    private readonly int argument = collection.Argument;

    public string Describe() => $"{Effect()}\n{Trigger}{Uses}{Cooldown}";

    // Reviving says itself when it happens.
    private string Trigger => collection.EnhancementType == ResurrectSkill || collection.TriggerType == CollectionTriggerType.None
        ? "" : triggers[(int)collection.TriggerType].Translate();

    private string Uses => bonus.usesRemaining switch
    {
        1 => " " + "Can only be activated once.".Translate(),
        > 1 and < Unlimited => " " + "Can only be activated {0} times.".Translate(bonus.usesRemaining),
        _ => "",
    };

    private string Cooldown =>
        bonus.cooldownTime < 1 ? "" : " " + "Has a {0:0.##} seconds cooldown.".Translate(bonus.cooldownTime / FramesASecond);

    private double Seconds => value / FramesASecond;

    private string Effect() => collection.EnhancementType switch
    {
        var stat when stat.IsStat() =>
            FillSentence("{0}% chance to increase {1} by {2}.", stat.ToShortString(), value),
        SharpShooterSkill =>
            FillSentence("{0}% chance to deal {1}% of current attack damage to a target enemy crew or an enemy crew in current room.",
                value),
        InstantKillSkill => FillSentence("{0}% chance to reduce {1}% of the hp of the target or an enemy crew in current room.", value),
        ResurrectSkill => FillSentence(collection.TriggerType == AllyDeath
            ? "{0}% chance to revive a friendly crew in current room with {1}% hp when they are killed."
            : "{0}% chance to revive with {1}% hp when killed.", value),
        FreezeAttackSkill =>
            FillSentence("{0}% chance to inflict a {1:0.#} seconds freeze on a target enemy crew or an enemy crew in current room.",
                Seconds),
        EmpSkill => FillSentence("{0}% chance to inflict a {1:0.#} seconds EMP stun on the current enemy room.", Seconds),
        BloodThirstSkill => FillSentence(collection.TriggerType switch
        {
            AttackCrew => "{0}% chance to convert {1}% of attack damage dealt to enemy crews to replenish own hp.",
            AttackAny => "{0}% chance to convert {1}% of attack damage dealt to enemy crews or rooms to replenish own hp.",
            AttackRoom => "{0}% chance to convert {1}% of attack damage dealt to enemy rooms to replenish own hp.",
            _ => "{0}% chance to restore {1}% of max hp.",
        }, value),
        MedicalSkill =>
            FillSentence("{0}% chance to heal the lowest hp target of other friendly crews in current room for {1:0.#}hp.",
                (float)value / 100),
        StaminaRegenSkill => FillSentence("{0}% chance to regenerate {1} stamina.", value),
        DamageReductionSkill => FillSentence(DamageReduction, value, argument / FramesASecond),
        DamageReductionTimeSkill => FillSentence(DamageReduction, argument, Seconds),
        FireSkill => FillSentence("{0}% chance to inflict {1:0.#} seconds of fire on the current enemy room.", Seconds),
        PreventStatusSkill => FillSentence(argument == 1
            ? "{0}% chance to prevent {1} negative status effects."
            : "{0}% chance to gain ability to block negative status effects from being inflicted {1} times.", value),
        PreventDamageSkill => FillSentence(IncomingDamage, argument, value / 100),
        SpawnModuleSkill => FillSentence("{0}% chance to spawn a {1} in the current room if a slot is available.", ItemName),
        SpawnCrewSkill => FillSentence("{0}% chance to spawn a Lv.{1} {2} in the current room if a slot is available.", value,
            CharacterManager.Instance.GetCharacterDesignByID(argument)?.CharacterDesignName ?? "Unknown Crew".Translate()),
        GainItemSkill => FillSentence("{0}% chance to gain a {1} with {2}, if nothing is worn in its place.", ItemName,
            $"+{value.Written("0.##")}{Item?.EnhancementType.ToShortString()}"),
        CastAbilitySkill => CastAbility((SpecialAbilityType)argument),
        CastAssignedAbilitySkill => FillSentence(value > 0
            ? "{0}% chance to activate assigned special ability with {1} {2} power."
            : "{0}% chance to activate assigned special ability skill using current {2} power.", value, Ability.ToShortString()),
        MoveSpeedBoost => FillSentence(argument switch
        {
            1 => "{0}% chance to gain {1} walk speed.",
            2 => "{0}% chance to gain {1} run speed.",
            _ => "{0}% chance to gain {1} to both walk and run speed.",
        }, value),
        ApplyArmorSkill => FillSentence(argument < 1
            ? "{0}% chance to increase the current room's armor by {1}."
            : "{0}% chance to increase the current room's armor by {1}, up to a maximum of {2} bonus armor(including bonuses from other sources).",
            value, argument),
        ReduceRoomStatusSkill => Clean(value >= 100 ? argument switch
        {
            1 => "{0}% chance to completely remove any fire status effects on the current room.",
            2 => "{0}% chance to completely remove any EMP status effects on the current room.",
            3 => "{0}% chance to completely remove any poison status effects on the current room.",
            _ => "{0}% chance to completely remove all negative status effects duration on the current room.",
        } : argument switch
        {
            1 => "{0}% chance to reduce any fire status duration on the current room by {1}%.",
            2 => "{0}% chance to reduce any EMP status duration on the current room by {1}%.",
            3 => "{0}% chance to reduce any poison status duration on the current room by {1}%.",
            _ => "{0}% chance to reduce all negative status effects' duration on the current room by {1}%.",
        }),
        ReduceCrewStatusSkill => Clean(value >= 100 ? argument switch
        {
            1 => "{0}% chance to completely remove any freeze status effects.",
            2 => "{0}% chance to completely remove any poison status effects.",
            _ => "{0}% chance to completely remove all negative status effects.",
        } : argument switch
        {
            1 => "{0}% chance to reduce any freeze status duration on the crew by {1}%.",
            2 => "{0}% chance to reduce any poison status duration on the crew by {1}%.",
            _ => "{0}% chance to reduce all negative status effects' duration on the crew by {1}%.",
        }),
        RepairModuleSkill => FillSentence("{0}% chance to repair a module in the room by {1:0.#}hp.", value),
        ReduceActionCooldown => FillSentence("{0}% chance to reduce the crew's action cooldown by {1:0.#} seconds.", Seconds),
        RefreshAbility =>
            FillSentence("{0}% chance to refresh the crew's ability, allowing it to be activated again, but current ABL stat will be halved."),
        DirectDamage => FillSentence("{0}% chance to deal {1} damage to the target crew.", value / 100),
        Cloak => FillSentence("{0}% chance to become untargetable for {1:0.#} seconds.", Seconds),
        RoomDamageBoost =>
            FillSentence("{0}% chance to increase the damage of the next {1} weapon volleys for the current room by {2}%.", argument,
                value),
        RoomDamageBoostInstance => FillSentence(
            "{0}% chance to increase the damage of the next {1} attacks for the current room by {2}%. This will apply to launched Crafts as well.",
            value, argument),
        ReduceFutureDamage => FillSentence(IncomingDamage, argument, value.Percent("0.##")),
        ReduceFutureDamageInstance => FillSentence(IncomingDamage, value, argument.Percent()),
        DestroyModules => FillSentence(argument switch
        {
            1 => "{0}% chance to destroy up to {1} enemy trap modules in the current room.",
            4 => "{0}% chance to destroy up to {1} enemy barrier modules in the current room.",
            5 => "{0}% chance to destroy up to {1} enemy fire-fighting modules in the current room.",
            6 => "{0}% chance to destroy up to {1} enemy turret modules in the current room.",
            _ => "{0}% chance to destroy up to {1} enemy modules in the current room.",
        }, value),
        _ => "",
    };

    private ItemDesign? Item => ItemManager.Instance.GetItemDesignByID(argument);
    private string ItemName => Item?.ItemDesignName ?? "Unknown Item".Translate();

    private string CastAbility(SpecialAbilityType ability)
    {
        string cast = value > 0
            ? FillSentence("{0}% chance to activate {1}.", ability.ToNameString())
            : FillSentence("{0}% chance to activate {1} special ability using current {2} power.",
                ability.ToNameString(), Ability.ToShortString());
        return $"{cast} {AbilityTexts.Of(ability, isAdventure: false, value)}";
    }

    /// <summary>The chance comes first in every sentence.</summary>
    private string FillSentence(string sentence, params object[] values) => sentence.Translate([bonus.activationChance, .. values]);

    private string Clean(string sentence) => sentence.Translate(Math.Min(100, bonus.activationChance), value);
}
