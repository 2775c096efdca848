namespace Orvane.LocalServer;

/// <summary>What a player has written. Among our words it stands as it is, also where a text of the tables is the same.</summary>
internal sealed record GivenName(string Name)
{
    public override string ToString() => Name;
}
