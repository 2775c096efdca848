namespace Orvane.Data.Rules;

/// <summary>What code counts on: some rows by their ids, and something of each kind.</summary>
public static class PresenceRules
{
    private static readonly (string Table, int[] Ids, string What)[] fixedIds =
    [
        ("ItemDesigns", [2, 3], "gas and minerals"),
        ("ItemDesigns", [563], "the prize of legendary battles"),
        ("CharacterDesigns", [1, 2, 3, 4, 5, 6], "the captains"),
        ("Backgrounds", [4], "the sky at home"),
        ("Sprites", [8028], "shown in place of a missing picture"),
        ("Sprites", [11947], "the icon of activities"),
    ];

    /// <summary>Nobody is too tired for anything, so nothing is made against it.</summary>
    private const string Needless = "ReduceFatigue";

    /// <summary>Columns in which each member of the enumeration but "None" stands somewhere.</summary>
    private static readonly (string Table, string Column)[] complete =
    [
        ("RoomDesigns", "RoomType"), ("MissileDesigns", "MissileType"), ("MissileDesigns", "FlightType"),
        ("ResearchDesigns", "ResearchDesignType"), ("TrainingDesigns", "TrainingAnimationStyle"), ("CharacterDesigns", "ProgressionType"),
        ("CharacterDesigns", "Rarity"), ("ItemDesigns", "ModuleType"), ("ItemDesigns", "ItemSubType"),
        ("ChallengeDesigns", "ChallengeType"), ("DivisionDesigns", "DivisionType"), ("Backgrounds", "HazardType"),
        ("Backgrounds", "BackgroundEffectType"), ("SituationDesigns", "SituationType"),
    ];

    public static void Check(GameData data, Report report)
    {
        foreach (var (table, ids, what) in fixedIds)
            foreach (int id in ids.Where(id => data[table] is { } rows && !rows.ContainsKey(id)))
                report.Error(table, 1, $"{id} is missing: {what}");
        foreach (var (table, column) in complete.Where(one => data[one.Table] is not null))
        {
            var rows = data.Rows(table).ToList();
            var members = Enum.GetNames(rows[0].Element.Fields[column].Type!).Where(name => name is not ("None" or "Unknown" or Needless));
            string missing = string.Join(", ", members.Except(rows.Select(row => row[column])));
            if (missing.Length > 0) report.Error(table, 1, $"no row with {column} {missing}");
        }
    }
}
