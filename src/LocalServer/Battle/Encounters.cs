namespace Orvane.LocalServer;

/// <summary>Whom a player's last searches have brought, so that the next one brings somebody else, and how strong that one is.</summary>
public sealed class Encounters : OvObject
{
    private const int Remembered = 3;

    [Wire] public int EncountersId { get; set; }
    [Wire] public List<int> UserIds { get; set; } = [];

    /// <summary>The ready-made ships that they have met on that day.</summary>
    [Wire] public List<int> ShipIds { get; set; } = [];

    [Wire] public DateTime Day { get; set; }

    /// <summary>Where the next opponent stands among all captains, the weakest first; null before the first battle.</summary>
    [Wire] public int? Place { get; set; }

    /// <summary>By how many levels made-up captains have grown in the player's game: none, until the player beats the strongest.</summary>
    [Wire] public int Training { get; set; }

    /// <param name="asker">Whose game it is; null when nobody asks.</param>
    public static int TrainingFor(Player? asker) => asker == null ? 0 : Of(asker).Training;

    /// <summary>The most levels by which made-up captains have grown in any game.</summary>
    public static int HighestTraining(World world) =>
        world.Shown<Encounters>(static met => met.Copy()).Select(static met => met.Training).Append(0).Max();

    public static Encounters Of(Player player) => player.All<Encounters>().FirstOrDefault() ?? new();

    /// <param name="shipId">0 for a player's own ship.</param>
    public void Add(int userId, int shipId, DateTime day)
    {
        UserIds = [.. UserIds.Append(userId).TakeLast(Remembered)];
        ShipIds = [.. Day == day ? ShipIds : [], shipId];
        Day = day;
    }
}
