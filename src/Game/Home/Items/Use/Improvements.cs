namespace Orvane.Game.Home.Items.Use;

/// <summary>What somebody has gained, a line for each value.</summary>
public static class Improvements
{
    private static readonly (EnhancementType Type, string Unit, Func<OvCharacter, int> Value)[] values =
    [
        (EnhancementType.Hp, "%", static member => member.HpImprovement), (EnhancementType.Attack, "%", static member => member.AttackImprovement),
        (EnhancementType.Repair, "%", static member => member.RepairImprovement), (EnhancementType.Ability, "%", static member => member.AbilityImprovement),
        (EnhancementType.Stamina, "", static member => member.StaminaImprovement), (EnhancementType.Pilot, "%", static member => member.PilotImprovement),
        (EnhancementType.Science, "%", static member => member.ScienceImprovement), (EnhancementType.Engine, "%", static member => member.EngineImprovement),
        (EnhancementType.Weapon, "%", static member => member.WeaponImprovement),
    ];

    public static string Tell(OvCharacter before, OvCharacter after)
    {
        List<string> lines = [.. values.Select(value => (value.Type, value.Unit, Gain: value.Value(after) - value.Value(before))).Where(static value => value.Gain > 0)
            .Select(static value => $"{value.Type.ToShortString()} <color=lime>+{value.Gain}{value.Unit}</color>")];
        if (after.Xp > before.Xp) lines.Add($"{"Xp".Translate()} <color=lime>+{after.Xp - before.Xp}</color>");
        return lines.Count == 0 ? "{0} has learned nothing new this time.".Translate(after.CharacterName) : $"<color=yellow>{after.CharacterName}</color>\n{string.Join('\n', lines)}";
    }
}
