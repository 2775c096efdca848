using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Simulation;

/// <summary>What one hit does, in hundredths: to the room, past all that defends it, to the crew, and to the hull.</summary>
public readonly record struct Damage(int System, int DirectSystem, int Character, int Hull)
{
    /// <summary>The damage of a shot, multiplied by a factor, to a ship with that much hull.</summary>
    public static Damage Of(MissileDesign design, double factor, double hull)
    {
        int share = BattleMath.Saturate(hull * design.HullPercentageDamage / 100);
        return new(BattleMath.Hundredths(design.SystemDamage * factor), BattleMath.Hundredths(design.DirectSystemDamage * factor) + share,
            BattleMath.Hundredths(design.CharacterDamage * factor), BattleMath.Hundredths(design.HullDamage * factor) + share);
    }

    public static Damage operator +(Damage one, Damage other) =>
        new(one.System + other.System, one.DirectSystem + other.DirectSystem, one.Character + other.Character, one.Hull + other.Hull);

    public static Damage operator /(Damage whole, int parts) =>
        new(whole.System / parts, whole.DirectSystem / parts, whole.Character / parts, whole.Hull / parts);
}
