namespace Orvane.Data;

/// <summary>Where things lie, from the repository's root, in which the program runs.</summary>
public static class Places
{
    public const string Tables = "assets/designs";
    public const string Texts = "assets/texts";
    public const string Own = "tools/check";
}
