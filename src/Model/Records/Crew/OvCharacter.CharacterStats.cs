using System.Collections.Frozen;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Crew;

public partial class OvCharacter
{
    /// <summary>A member's abilities at its level. The temporary gains last for one battle.</summary>
    public sealed class CharacterStats(OvCharacter member)
    {
        /// <summary>The values between which each ability grows, the training that it takes, and its decimals.</summary>
        private static readonly FrozenDictionary<EnhancementType, Growth> growths = new Dictionary<EnhancementType, Growth>
        {
            [EnhancementType.Attack] = new(design => design.Attack, design => design.FinalAttack, member => member.AttackImprovement, 1),
            [EnhancementType.Pilot] = new(design => design.Pilot, design => design.FinalPilot, member => member.PilotImprovement, 1),
            [EnhancementType.Repair] = new(design => design.Repair, design => design.FinalRepair, member => member.RepairImprovement, 1),
            [EnhancementType.Engine] = new(design => design.Engine, design => design.FinalEngine, member => member.EngineImprovement, 1),
            [EnhancementType.Science] =
                new(design => design.Science, design => design.FinalScience, member => member.ScienceImprovement, 1),
            [EnhancementType.Weapon] = new(design => design.Weapon, design => design.FinalWeapon, member => member.WeaponImprovement, 1),
            [EnhancementType.Hp] = new(design => design.Hp, design => design.FinalHp, member => member.HpImprovement, 0),
        }.ToFrozenDictionary();

        /// <summary>What the member has gained for the rest of the battle, by kind.</summary>
        private readonly double[] gains = new double[(int)EnhancementType.FireResistance + 1];

        public OvCharacter Character { get; } = member;

        public double HP => HPAtLvl(Character.Level) + gains[(int)EnhancementType.Hp];
        public double ATK => ATKAtLvl(Character.Level) + gains[(int)EnhancementType.Attack];
        public double RPR => RPRAtLvl(Character.Level) + gains[(int)EnhancementType.Repair];
        public double PLT => PLTAtLvl(Character.Level) + gains[(int)EnhancementType.Pilot];
        public double WPN => WPNAtLvl(Character.Level) + gains[(int)EnhancementType.Weapon];
        public double SCI => SCIAtLvl(Character.Level) + gains[(int)EnhancementType.Science];
        public double ENG => ENGAtLvl(Character.Level) + gains[(int)EnhancementType.Engine];

        /// <summary>The special ability's strength; 0 until the member is able to use it.</summary>
        public double ABL => ABLAtLvl(Character.Level, ignoreLevelReq: false) + gains[(int)EnhancementType.Ability];

        /// <summary>The ability as if the member were able to use it.</summary>
        public double TrueABL => ABLAtLvl(Character.Level, ignoreLevelReq: true);

        public double BigABL => Math.Round(ABL * 100, 10, MidpointRounding.AwayFromZero);
        public int STA =>
            BattleMath.ToInt(Character.GetItemEnhancementValue(EnhancementType.Stamina) + Character.StaminaImprovement
                + gains[(int)EnhancementType.Stamina]);
        public double RST =>
            Character.FireResistance + Character.GetItemEnhancementValue(EnhancementType.FireResistance)
            + gains[(int)EnhancementType.FireResistance];

        /// <summary>A member who isn't available yet has next to no hit points.</summary>
        public double HPAtLvl(int level) =>
            Character.IsAvailable ? AtLevel(EnhancementType.Hp, level) : (int)(Character.CharacterDesign?.Rarity ?? 0) + 1;

        public double ATKAtLvl(int level) => AtLevel(EnhancementType.Attack, level);
        public double RPRAtLvl(int level) => AtLevel(EnhancementType.Repair, level);
        public double PLTAtLvl(int level) => AtLevel(EnhancementType.Pilot, level);
        public double WPNAtLvl(int level) => AtLevel(EnhancementType.Weapon, level);
        public double SCIAtLvl(int level) => AtLevel(EnhancementType.Science, level);
        public double ENGAtLvl(int level) => AtLevel(EnhancementType.Engine, level);

        public double ABLAtLvl(int level, bool ignoreLevelReq) =>
            Character.GetSpecialAbilityPowerArgumentForLevel(level,
                Character.GetItemEnhancementValue(EnhancementType.Ability), ignoreLevelReq);

        /// <summary>What the member would have with so much training, in what they wear.</summary>
        public double Trained(EnhancementType type, int level, int training) => type != EnhancementType.Ability
            ? AtLevel(type, level, training) : Character.GetSpecialAbilityPowerArgumentForLevel(level,
                Character.GetItemEnhancementValue(type), ignoreLevelReq: true, training);

        /// <summary>The gain lasts for the rest of the battle. What is no ability can't grow.</summary>
        public void Gain(EnhancementType type, double amount)
        {
            if ((int)type < gains.Length) gains[(int)type] += amount;
        }

        public double GetStatsFromEnhancementType(EnhancementType type) => type switch
        {
            EnhancementType.Hp => HP,
            EnhancementType.Attack => ATK,
            EnhancementType.Repair => RPR,
            EnhancementType.Pilot => PLT,
            EnhancementType.Weapon => WPN,
            EnhancementType.Science => SCI,
            EnhancementType.Engine => ENG,
            EnhancementType.Ability => ABL,
            EnhancementType.Stamina => STA,
            EnhancementType.FireResistance => RST,
            _ => 0,
        };

        /// <summary>The equipment counts as it is, whatever the level.</summary>
        private double AtLevel(EnhancementType type, int level, int? training = null)
        {
            Growth growth = growths[type];
            double grown = Character.CharacterDesign is { } design
                ? Character.GetStatForLevel(level, growth.First(design), growth.Final(design), training ?? growth.Training(Character),
                    growth.Digits)
                : 0;
            return grown + Character.GetItemEnhancementValue(type);
        }

        private sealed record Growth(Func<CharacterDesign, double> First, Func<CharacterDesign, double> Final,
            Func<OvCharacter, int> Training, int Digits);
    }
}
