namespace Orvane.Model.Rules;

/// <summary>The sphere that players of the regional edition feed.</summary>
public static class SphereRules
{
    /// <summary>What it brings, of which each player chooses one, numbered from 1.</summary>
    public const int Elements = 5;

    /// <summary>The item whose card tells what it eats.</summary>
    public const int FoodItemDesignId = 64;
}
