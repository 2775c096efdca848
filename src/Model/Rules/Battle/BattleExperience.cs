using Orvane.Model.Records.Crew;

namespace Orvane.Model.Rules.Battle;

/// <summary>What crew learn in a battle that was won.</summary>
public static class BattleExperience
{
    /// <summary>
    /// Whoever was knocked out has seen half of it. Nobody learns beyond their next level here, or forgets what a book has taught them.
    /// </summary>
    public static int GainOf(OvCharacter member, int whole, bool isFallen) =>
        Math.Clamp(isFallen ? whole / 2 : whole, 0, Math.Max(0, member.MaxXP - member.Xp));
}
