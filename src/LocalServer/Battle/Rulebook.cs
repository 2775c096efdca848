using Orvane.Model.Records.Battle;

namespace Orvane.LocalServer;

/// <summary>The rules by which battles are fought from some day on. Others end an old battle in another way.</summary>
public sealed class Rulebook : OvObject
{
    /// <summary>Raise it when stored battles go another way although no table has changed: then the rules in the code have.</summary>
    private const int CodeVersion = 7;

    private static readonly string[] tables =
    [
        "ShipDesigns", "RoomDesigns", "MissileDesigns", "CraftDesigns", "CharacterDesigns", "CharacterDesignActions",
        "CollectionDesigns", "ItemDesigns", "ConditionTypes", "ActionTypes", "Backgrounds",
    ];

    /// <summary>The sum of the versions of the code and the tables.</summary>
    [Wire] public int RulebookId { get; set; }

    [Wire(Date = DateForm.Origin)] public DateTime Since { get; set; }

    /// <summary>The rules that count now.</summary>
    public static Rulebook Of(World world)
    {
        int version = CodeVersion + tables.Sum(world.Tables.ContentVersionOf);
        if (world.Find<Rulebook>(version) is { } known) return known;
        Rulebook begun = new() { RulebookId = version, Since = world.All<Rulebook>().Count == 0 ? default : EndOfLastBattle(world) };
        world.Save(begun, 0);
        return begun;
    }

    /// <summary>Whoever attacked players while they were away is still to be fought, by the new rules.</summary>
    private static DateTime EndOfLastBattle(World world) =>
        world.All<OvBattle>().Select(static battle => battle.BattleEndDate).Where(end => end <= world.CurrentTime).DefaultIfEmpty().Max();
}
