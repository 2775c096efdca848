namespace Orvane.Model.Rules.Battle;

/// <summary>What crew learn in a battle that was won.</summary>
public static class BattleExperience
{
    /// <summary>A member who was knocked out keeps half of all that they know then.</summary>
    public static int After(int experience, int gain, int most, bool isFallen)
    {
        int grown = Math.Min(most, experience + gain);
        return isFallen ? grown / 2 : grown;
    }
}
