using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Adventure.Fights;

/// <summary>Enemies for a fight without a mission, which only developers open: about as good as the ship's crew.</summary>
internal static class RandomWaves
{
    private const int Waves = 5, WaveSize = 3, Spread = 5, BossLevels = 5;

    public static IEnumerable<List<OvBattleCharacter>> Draw(Random chance)
    {
        int level = (ShipManager.Instance.TestPlayerShip ?? My.ShipIfAny)?.ShipDesign?.ShipLevel ?? 1;
        for (int i = 0; i < Waves; i++) yield return [.. Enumerable.Range(0, WaveSize).Select(_ => GetRandomEnemy(level, chance))];
        yield return [GetRandomEnemy(level + BossLevels, chance)];
    }

    private static OvBattleCharacter GetRandomEnemy(int top, Random chance)
    {
        CharacterDesign design = CharacterManager.Instance.GetRandomCharacterDesign()!;
        return new(design)
        {
            CharacterDesignId = design.CharacterDesignId,
            CharacterName = design.CharacterDesignName,
            Level = Math.Clamp(Roll(), 1, CrewLevels.Highest),
            HpImprovement = Trained(),
            AttackImprovement = Trained(),
            RepairImprovement = Trained(),
            AbilityImprovement = Trained(),
            StaminaImprovement = Trained(),
            PilotImprovement = Trained(),
            ScienceImprovement = Trained(),
            EngineImprovement = Trained(),
            WeaponImprovement = Trained(),
        };

        int Roll() => chance.Next(top - Spread, top);
        int Trained() => Math.Max(0, Roll());
    }
}
