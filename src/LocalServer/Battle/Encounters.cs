namespace Orvane.LocalServer;

/// <summary>Whom a player's last searches have brought, so that the next one brings somebody else.</summary>
public sealed class Encounters : OvObject
{
    private const int Remembered = 3;

    [Wire] public int EncountersId { get; set; }
    [Wire] public List<int> UserIds { get; set; } = [];

    public void Add(int userId) => UserIds = [.. UserIds.Append(userId).TakeLast(Remembered)];
}
