using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Adventure.Fights;

/// <summary>One card for each side: before the fight with all values, then with what counts in it.</summary>
public sealed partial class AdventureSceneUIManager
{
    public CrewMiniProfilePanel playerCrewProfilePanel = null!, enemyCrewProfilePanel = null!;

    public void ShowCard(CharacterAdventureEntity member)
    {
        if (Fight.IsRunning) (IsOwn(member) ? controlPanel.friendlyStatsPanel : controlPanel.enemyStatsPanel).Show(member);
        else Fill(IsOwn(member) ? playerCrewProfilePanel : enemyCrewProfilePanel, member, IsOwn(member) || gameManager.enemiesScanned);
    }

    /// <summary>The card shows whose turn it is in place of a member of the same side who was looked at.</summary>
    private void ShowTurnInsteadOf(CharacterAdventureEntity seen)
    {
        if (Fight.currentTurnCharacter is { } current && IsOwn(current) == IsOwn(seen)) ShowCard(current);
        else (IsOwn(seen) ? controlPanel.friendlyStatsPanel : controlPanel.enemyStatsPanel).Deactivate();
    }

    public void ClearCards()
    {
        playerCrewProfilePanel.Object.Active = enemyCrewProfilePanel.Object.Active = false;
        controlPanel.friendlyStatsPanel.Deactivate();
        controlPanel.enemyStatsPanel.Deactivate();
    }

    /// <summary>Somebody unknown is all question marks.</summary>
    private static void Fill(CrewMiniProfilePanel card, CharacterAdventureEntity member, bool isKnown)
    {
        OvCharacter record = member.Character!;
        OvCharacter.CharacterStats stats = record.currentStats;
        card.Object.Active = true;
        card.portrait.SetPicture(isKnown ? record.ProfileSprite : SpriteManager.GetSpriteByKey("ProfileDefault"));
        card.nameText.Value = isKnown ? record.CharacterName : "???";
        card.levelText.Value = isKnown ? $"{record.Level}" : "??";
        card.abilityText.Value = isKnown
            ? $"{"Ability".Translate()}: {(record.CharacterDesign?.SpecialAbilityType ?? SpecialAbilityType.None).ToNameString()}" : "???";
        string points = (member.MaxHp / 100).Written("0.#");
        card.hpText.Value = $"{"HP".Translate()}: {(isKnown ? $"{points}/{points}" : "???")}";
        Show(card.atkText, "ATK", stats.ATK);
        Show(card.rprText, "RPR", stats.RPR);
        Show(card.ablText, "ABL", stats.ABL);
        Show(card.staText, "STA", stats.STA);
        Show(card.pltText, "PLT", stats.PLT);
        Show(card.sciText, "SCI", stats.SCI);
        Show(card.engText, "ENG", stats.ENG);
        Show(card.wpnText, "WPN", stats.WPN);
        Write(card.spdText, "SPD", member.CharacterSpeed.Written("0.##"));

        void Show(Text text, string label, double value) => Write(text, label, value.Written("0.#"));
        void Write(Text text, string label, string value) => text.Value = $"{label.Translate()}: {(isKnown ? value : "???")}";
    }

    /// <summary>Tells what the power of the player's fighter does.</summary>
    private void ShowAbilityInfoPanel()
    {
        if (controlPanel.friendlyStatsPanel.OvCharacter is not { CharacterDesign: { } design } member) return;
        SoundManager.Click();
        CrewCards.ExplainAbility(design, member, member.Level < CrewLevels.FirstAbility, adventure: true);
    }
}
