using System.Collections.Frozen;

namespace Orvane.Game.Home.Crew.Collections;

public static partial class CollectionDesignExtension
{
    /// <summary>The gifts that have an icon and a name of their own.</summary>
    private static readonly FrozenDictionary<EnhancementType, (string Icon, string Name)> skills
        = new Dictionary<EnhancementType, (string, string)>
        {
            [EnhancementType.SharpShooterSkill] = ("Enhancement_SharpShooter", "Sharpshooter"),
            [EnhancementType.InstantKillSkill] = ("Enhancement_Critical", "Headshot"),
            [EnhancementType.ResurrectSkill] = ("Enhancement_Resurrect", "Resurrection"),
            [EnhancementType.FreezeAttackSkill] = ("Enhancement_Freeze", "Cryo Field"),
            [EnhancementType.EmpSkill] = ("Enhancement_EMP", "EMP Discharge"),
            [EnhancementType.BloodThirstSkill] = ("Enhancement_BloodThirst", "Vampirism"),
            [EnhancementType.MedicalSkill] = ("Enhancement_Medical", "Combat Medic"),
        }.ToFrozenDictionary();

    extension(CollectionDesign collection)
    {
        public string GetPassiveAbilityName() => !string.IsNullOrWhiteSpace(collection.AbilityName) ? collection.AbilityName
            : (skills.TryGetValue(collection.EnhancementType, out (string Icon, string Name) skill) ? skill.Name : "").Translate();

        public string GetPassiveAbilityDescription(CollectionBonus collectionBonus) =>
            new PassiveAbility(collection, collectionBonus).Describe();
    }
}
