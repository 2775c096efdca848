using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Home.Crew.Collections;

namespace Orvane.Game.Home.Crew.Profile;

/// <summary>Writes into the small table what a crew member can do.</summary>
internal static class CrewValues
{
    public static void Fill(SceneObject values, CrewFigure figure)
    {
        CharacterStatsPanel panel = values.GetBelow<CharacterStatsPanel>()!;
        panel.SetCharacter(figure.Member);
        panel.closeAction = figure.CloseStatsPanel;
        Write(panel, figure.Member.Character);
    }

    /// <summary>Somebody of a design, from the first to the last level.</summary>
    public static void Write(CharacterStatsPanel panel, CharacterDesign design)
    {
        WriteWho(panel, design, design.CharacterDesignName);
        WriteRange(panel, design);
    }

    private static void Write(CharacterStatsPanel panel, OvCharacter? member)
    {
        if (member?.CharacterDesign is not { } design) return;
        if (member.CharacterName.Length == 0)
        {
            Write(panel, design);
            return;
        }
        WriteWho(panel, design, member.CharacterName);
        WriteValues(panel, member);
    }

    private static void WriteWho(CharacterStatsPanel panel, CharacterDesign design, string name)
    {
        panel.nameText.Value = name;
        panel.nameText.Color = design.Rarity.RarityColor();
        panel.UpdateRarityIcon(design.Rarity);
        CollectionDesign? collection = CollectionManager.Instance.GetCollectionDesignById(design.CollectionDesignId);
        panel.collectionIcon.ShowAny(collection?.IconSprite);
        panel.abilityNameText.Value = FormatLine("Ability", design.SpecialAbilityType.ToNameString());
        panel.speedText.Value = FormatLine("SPD", $"{FormatNumber(design.WalkingSpeed)}-{design.RunSpeed}");
    }

    private static void WriteValues(CharacterStatsPanel panel, OvCharacter member)
    {
        OvCharacter.CharacterStats now = member.currentStats;
        panel.levelText.Value = FormatLine("LVL", member.Level);
        panel.hpText.Value = FormatLine("HP", member.MaxHp / 100);
        panel.attackText.Value = FormatLine("ATK", now.ATK);
        panel.repairText.Value = FormatLine("RPR", now.RPR);
        panel.abilityText.Value = FormatLine("ABL", now.ABL);
        panel.pilotText.Value = FormatLine("PLT", now.PLT);
        panel.scienceText.Value = FormatLine("SCI", now.SCI);
        panel.engineText.Value = FormatLine("ENG", now.ENG);
        panel.weaponText.Value = FormatLine("WPN", now.WPN);
        panel.staminaText.Value = FormatLine("STA", now.STA);
        panel.resistText.Value = FormatLine("RST", now.RST);
    }

    private static void WriteRange(CharacterStatsPanel panel, CharacterDesign design)
    {
        panel.levelText.Value = Range("LVL", 1, design.MaxCharacterLevel);
        panel.hpText.Value = Range("HP", design.Hp, design.FinalHp);
        panel.attackText.Value = Range("ATK", design.Attack, design.FinalAttack);
        panel.repairText.Value = Range("RPR", design.Repair, design.FinalRepair);
        panel.abilityText.Value = Range("ABL", design.SpecialAbilityArgument, design.SpecialAbilityFinalArgument);
        panel.pilotText.Value = Range("PLT", design.Pilot, design.FinalPilot);
        panel.scienceText.Value = Range("SCI", design.Science, design.FinalScience);
        panel.engineText.Value = Range("ENG", design.Engine, design.FinalEngine);
        panel.weaponText.Value = Range("WPN", design.Weapon, design.FinalWeapon);
        panel.staminaText.Value = FormatLine("STA", 0);
        panel.resistText.Value = FormatLine("RST", design.FireResistance);
    }

    private static string FormatLine(string key, double value) => FormatLine(key, FormatNumber(value));
    private static string FormatLine(string key, string value) => $"{key.Translate()}: {value}";
    private static string Range(string key, double from, double to) => FormatLine(key, $"{FormatNumber(from)}/{FormatNumber(to)}");
    private static string FormatNumber(double value) => value.Written("0.####");
}
