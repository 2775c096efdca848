namespace Orvane.LocalServer;

/// <summary>The tables as battles are fought by them, from some day on. Other tables end an old battle in another way.</summary>
public sealed class Rulebook : OvObject
{
    private static readonly string[] tables =
    [
        "ShipDesigns", "RoomDesigns", "MissileDesigns", "CraftDesigns", "CharacterDesigns", "CollectionDesigns", "ItemDesigns",
        "ConditionTypes", "ActionTypes", "Backgrounds",
    ];

    /// <summary>The sum of the tables' versions.</summary>
    [Wire] public int RulebookId { get; set; }

    [Wire(Date = DateForm.Origin)] public DateTime Since { get; set; }

    /// <summary>The one that counts now.</summary>
    public static Rulebook Of(World world)
    {
        int version = tables.Sum(world.Tables.VersionOf);
        if (world.Find<Rulebook>(version) is { } known) return known;
        Rulebook begun = new() { RulebookId = version, Since = world.All<Rulebook>().Count == 0 ? default : world.CurrentTime };
        world.Save(begun, 0);
        return begun;
    }
}
