namespace Orvane.Model.Rules.Battle;

/// <summary>A look inside another ship before the fight.</summary>
public static class Scanning
{
    /// <summary>Without it nobody can scan.</summary>
    public const int Research = 9;

    /// <summary>In ridudiv.</summary>
    public const int Price = 2;
}
