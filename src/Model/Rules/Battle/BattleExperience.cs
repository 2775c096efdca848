namespace Orvane.Model.Rules.Battle;

/// <summary>What crew learn in a battle that was won.</summary>
public static class BattleExperience
{
    /// <summary>Whoever was knocked out has seen half of it.</summary>
    public static int GainOf(int whole, bool isFallen) => isFallen ? whole / 2 : whole;
}
