using System.Globalization;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Adventure.Fights;

/// <summary>
/// Whom a fight is against, as a mission writes it: "502:4|503:5|1:8,3"
/// are two kinds of enemies, the boss, and three waves with the boss's.
/// </summary>
public sealed record WavePlan(IReadOnlyList<WavePlan.AdventureBattleEnemyData> Pool, WavePlan.AdventureBattleEnemyData Boss, int Waves)
{
    private const int WaveSize = 3;

    /// <summary>Null when nobody of it is known.</summary>
    public static WavePlan? Parse(string text)
    {
        string[] parts = text.Split(',');
        AdventureBattleEnemyData[] known = [.. parts[0].Split('|').Select(Read).OfType<AdventureBattleEnemyData>()];
        if (known is not [.. var pool, var boss]) return null;
        int waves = parts.Length > 1 && int.TryParse(parts[^1], CultureInfo.InvariantCulture, out int count) ? count : 1;
        return new(pool, boss, pool.Length == 0 ? 1 : Math.Max(1, waves));
    }

    /// <summary>Draws the enemies of each wave. The boss comes last, and alone.</summary>
    public IEnumerable<List<OvBattleCharacter>> Draw(Random chance)
    {
        for (int i = 1; i < Waves; i++)
            yield return [.. Enumerable.Range(0, WaveSize).Select(_ => Pool[chance.Next(Pool.Count)].CreateEnemyCharacter())];
        yield return [Boss.CreateEnemyCharacter()];
    }

    private static AdventureBattleEnemyData? Read(string text)
    {
        string[] numbers = text.Split(':');
        return int.TryParse(numbers[0], CultureInfo.InvariantCulture, out int id)
            && int.TryParse(numbers[^1], CultureInfo.InvariantCulture, out int level)
            && Lookups.Current.Find<CharacterDesign>(id) is { } design ? new(design, Math.Clamp(level, 1, CrewLevels.Highest)) : null;
    }

    public sealed record AdventureBattleEnemyData(CharacterDesign Design, int Level)
    {
        public OvBattleCharacter CreateEnemyCharacter()
        {
            OvBattleCharacter member = new(Design)
                { CharacterDesignId = Design.CharacterDesignId, CharacterName = Design.CharacterDesignName, Level = Level };
            member.InitializeCharacter();
            return member;
        }
    }
}
