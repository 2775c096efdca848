/*
 * Works out a crew member's abilities from its design, level, training and equipment, plus what it
 * gained in the battle. The short properties use the member's present level and add the gains,
 * while the methods for a given level leave them out. Seven abilities share AtLevel; the special
 * ability has its own calculation on the member, and stamina and fire resistance don't ask for a
 * level. Gain writes to the array that the properties read on each call, so no total has to be
 * refreshed.
 */
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Crew;

public partial class OvCharacter
{
    /// <summary>A member's abilities at its level. The temporary gains last for one battle.</summary>
    public sealed partial class CharacterStats(OvCharacter member)
    {
        /// <summary>What the member has gained for the rest of the battle, by kind.</summary>
        [Sync] private readonly double[] gains = new double[EnhancementTypes.Stats.Length + 1];

        /// <summary>
        /// Level, training and equipment are read from this member at each call, so a change to
        /// them shows in the next value.
        /// </summary>
        public OvCharacter Character { get; } = member;

        /// <summary>
        /// Gains are added even while the member isn't available, but equipment isn't: without a
        /// design that gives 0 + 1 = 1, plus the gains.
        /// </summary>
        public double HP => HPAtLvl(Character.Level) + gains[(int)EnhancementType.Hp];
        /// <summary>
        /// The gain is added after the level's value is complete, so it doesn't grow with the
        /// level.
        /// </summary>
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

        /// <summary>
        /// The parts are summed before the one conversion to a whole number, so fractions can add
        /// up: 2.5 from items and a gain of 0.5 reach ToInt as 3.
        /// </summary>
        public int STA =>
            BattleMath.ToInt(Character.GetItemEnhancementValue(EnhancementType.Stamina) + Character.StaminaImprovement
                + gains[(int)EnhancementType.Stamina]);
        public double RST =>
            Character.FireResistance + Character.GetItemEnhancementValue(EnhancementType.FireResistance)
            + gains[(int)EnhancementType.FireResistance];

        /// <summary>A member who isn't available yet has next to no hit points.</summary>
        public double HPAtLvl(int level) =>
            Character.IsAvailable ? AtLevel(EnhancementType.Hp, level) : (int)(Character.CharacterDesign?.Rarity ?? 0) + 1;

        /// <summary>
        /// Takes any level, so another level can be compared without changing the member.
        /// </summary>
        public double ATKAtLvl(int level) => AtLevel(EnhancementType.Attack, level);
        public double RPRAtLvl(int level) => AtLevel(EnhancementType.Repair, level);
        public double PLTAtLvl(int level) => AtLevel(EnhancementType.Pilot, level);
        public double WPNAtLvl(int level) => AtLevel(EnhancementType.Weapon, level);
        public double SCIAtLvl(int level) => AtLevel(EnhancementType.Science, level);
        public double ENGAtLvl(int level) => AtLevel(EnhancementType.Engine, level);

        /// <summary>
        /// The equipment's value goes into the calculation as an argument instead of being added
        /// afterwards, unlike in AtLevel.
        /// </summary>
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
            // The kind's number is the array index, so a stat's number must not exceed
            // Stats.Length. Repeated gains add up: 2 and then 3 give 5.
            if (type.IsStat()) gains[(int)type] += amount;
        }

        /// <summary>
        /// A kind that isn't listed gives 0, where AtLevel would throw for a member with a design.
        /// </summary>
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
            // Without a design nothing grows and only the equipment is left; the kind isn't
            // checked then. Hit points ask for 0 digits, the others for 1.
            double grown = Character.CharacterDesign is not { } design ? 0 : type switch
            {
                EnhancementType.Hp => Grown(design.Hp, design.FinalHp, Character.HpImprovement, digits: 0),
                EnhancementType.Attack => Grown(design.Attack, design.FinalAttack, Character.AttackImprovement),
                EnhancementType.Repair => Grown(design.Repair, design.FinalRepair, Character.RepairImprovement),
                EnhancementType.Pilot => Grown(design.Pilot, design.FinalPilot, Character.PilotImprovement),
                EnhancementType.Weapon => Grown(design.Weapon, design.FinalWeapon, Character.WeaponImprovement),
                EnhancementType.Science => Grown(design.Science, design.FinalScience, Character.ScienceImprovement),
                EnhancementType.Engine => Grown(design.Engine, design.FinalEngine, Character.EngineImprovement),
                _ => throw new ArgumentOutOfRangeException(nameof(type), type, "No such ability grows with the level."),
            };
            // Added outside Grown, so neither training nor the digits touch it: 7.4 grown and 1.25
            // worn give 8.65.
            return grown + Character.GetItemEnhancementValue(type);

            // Null means the member's own training, while 0 is a real value: with 12 learned, null
            // counts 12 and 0 counts none.
            double Grown(double first, double final, int learned, int digits = 1) =>
                Character.GetStatForLevel(level, first, final, training ?? learned, digits);
        }
    }
}
