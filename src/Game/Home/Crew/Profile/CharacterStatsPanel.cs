namespace Orvane.Game.Home.Crew.Profile;

/// <summary>The small table of values that hovers beside a crew member. Whoever shows the crew member writes it.</summary>
public sealed class CharacterStatsPanel : Component
{
    public Text nameText = null!, levelText = null!, hpText = null!, attackText = null!, repairText = null!;
    public Text abilityNameText = null!, abilityText = null!, staminaText = null!, pilotText = null!, engineText = null!;
    public Text scienceText = null!, weaponText = null!, resistText = null!, speedText = null!;
    public Image collectionIcon = null!;
    public Action? closeAction;

    public void SetCharacter(CharacterEntity entity) => Pending.Note();

    /// <summary>One badge for each rarity up to this one; the highest have a badge of their own.</summary>
    public void UpdateRarityIcon(Rarity rarity) => Pending.Note();
}
