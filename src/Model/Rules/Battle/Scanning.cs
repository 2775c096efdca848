namespace Orvane.Model.Rules.Battle;

/// <summary>A look inside another ship before the fight.</summary>
public static class Scanning
{
    /// <summary>The research without which nobody can scan.</summary>
    public const int Research = 9;

    /// <summary>The price of a scan, in ridudiv.</summary>
    public const int Price = 2;
}
