using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Scene;

namespace Orvane.Game.Home.Crew.Equipment;

/// <summary>A crew member in front of everything that they could wear. Only one is open at a time.</summary>
public sealed class CharacterInventoryMenuPanel : MenuPanel<CharacterEntity>
{
    public Text crewNameText = null!, crewLevelText = null!;
    public SceneObject crewRarityContainer = null!, crewSpriteContainer = null!;
    public CharacterMenuStatsPanel characterMenuStatsPanel = null!;
    public EquipmentPage equipmentPage = null!;
    public Template rarityBadgeTemplate = null!;

    protected override CharacterEntity Sample => MainSceneController.Instance!.playerShipEntity!.characterEntities[0];

    public override void ShowMenu()
    {
        if (CharacterInventoryMenuPanel.Shown != null || Subject.Character is not { } record)
        {
            Leave();
            return;
        }
        characterMenuStatsPanel.AssignCharacter(record);
        equipmentPage.Show(Subject);
        crewNameText.Value = record.CharacterName;
        crewLevelText.Value = $"{"Level".Translate()}: {record.Level}/{CharacterManager.MAX_CHARACTER_LEVEL}";
        if (record.CharacterDesign is { } design) CrewCards.ShowRarity(crewRarityContainer, rarityBadgeTemplate, design.Rarity);
        CrewCards.CreateFigure(crewSpriteContainer, record);
        base.ShowMenu();
    }
}
