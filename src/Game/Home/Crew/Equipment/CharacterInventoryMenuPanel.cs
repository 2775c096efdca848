namespace Orvane.Game.Home.Crew.Equipment;

/// <summary>A crew member in front of everything that they could wear. Only one is open at a time.</summary>
public sealed class CharacterInventoryMenuPanel : MenuPanel
{
    private static readonly PerRun<CharacterInventoryMenuPanel?> open = new();
    private static readonly PerRun<CharacterEntity?> crew = new();

    public Text crewNameText = null!, crewLevelText = null!;
    public SceneObject crewRarityContainer = null!, crewSpriteContainer = null!;
    public CharacterMenuStatsPanel characterMenuStatsPanel = null!;
    public EquipmentPage equipmentPage = null!;
    public Template rarityBadgeTemplate = null!;

    /// <summary>Set before the panel opens.</summary>
    public static CharacterEntity? selectedCrew { get => crew.Value; set => crew.Value = value; }

    private static CharacterInventoryMenuPanel? Singleton => open.Value is { } panel && panel.Exists() ? panel : null;

    public override void ShowMenu()
    {
        if (Singleton != this || selectedCrew is not { Character: { } record } member)
        {
            Object.Destroy();
            return;
        }
        characterMenuStatsPanel.AssignCharacter(record);
        equipmentPage.Changed = () =>
        {
            UpdateCrewPanel(record);
            equipmentPage.RefreshUI();
            CharacterMenuPanel.StatsUpdated();
        };
        UpdateCrewPanel(record);
        equipmentPage.Show(member);
        base.ShowMenu();
    }

    public override void CloseMenu()
    {
        if (open.Value == this) open.Value = null;
        base.CloseMenu();
    }

    protected override void Awake()
    {
        if (Singleton != null) return;
        open.Value = this;
        base.Awake();
    }

    private void UpdateCrewPanel(OvCharacter record)
    {
        crewNameText.Value = record.CharacterName;
        crewLevelText.Value = $"{"Level".Translate()}: {record.Level}/{CharacterManager.MAX_CHARACTER_LEVEL}";
        if (record.CharacterDesign is { } design) CrewCards.ShowRarity(crewRarityContainer, rarityBadgeTemplate, design.Rarity);
        CharacterUIEntity figure = CrewCards.Stand(crewSpriteContainer, record);
        if (record.CharacterDesign?.CanWear(ItemSubType.EquipmentWeapon) == true) figure.WieldWeapon(resetAction: false);
        characterMenuStatsPanel.UpdateStats();
    }
}
