namespace Orvane.LocalServer;

/// <summary>What a player has called something. Unlike other values of a sentence it is no text of the tables, even if one is the same.</summary>
internal sealed record GivenName(string Name)
{
    public override string ToString() => Name;
}
