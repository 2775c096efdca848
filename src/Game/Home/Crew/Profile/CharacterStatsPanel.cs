using Orvane.Game.Entities.Crew;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Home.Crew.Profile;

/// <summary>The small table of values that hovers beside a crew member. Whoever shows the crew member writes it.</summary>
public sealed class CharacterStatsPanel : Component
{
    public CharacterEntity? characterEntity;

    /// <summary>Whom it is about, also when nobody of them is there.</summary>
    public CharacterDesign? design;

    public Text nameText = null!, levelText = null!, hpText = null!, attackText = null!, repairText = null!;
    public Text abilityNameText = null!, abilityText = null!, staminaText = null!, pilotText = null!, engineText = null!;
    public Text scienceText = null!, weaponText = null!, resistText = null!, speedText = null!;
    public Image collectionIcon = null!, profileButton = null!;
    public SceneObject rarityPanel = null!, tagFlagsItemTrans = null!;
    public Template rarityBadgeTemplate = null!, tagFlagsItemTemplate = null!;
    public Action? closeAction;

    public void SetCharacter(CharacterEntity entity)
    {
        characterEntity = entity;
        design = entity.Character?.CharacterDesign;
        bool canRise = entity.Character is { } member && CrewLevels.CanLevelUp(member, My.ShipIfAny);
        profileButton.Object.Active = true;
        profileButton.SetPicture(SpriteManager.GetSpriteByKey(canRise ? "characterLevelUpSign" : "infoMissileInfoButton"));
        SetCharacterTagFlags();
    }

    public void SetCharacterTagFlags() =>
        CrewCards.ShowRoles(tagFlagsItemTrans, tagFlagsItemTemplate, characterEntity?.Character?.TagFlags ?? 0);

    /// <summary>One badge for each rarity up to this one; the highest have a badge of their own.</summary>
    public void UpdateRarityIcon(Rarity rarity) => CrewCards.ShowRarity(rarityPanel, rarityBadgeTemplate, rarity);

    public void ProfileButtonClicked()
    {
        if (characterEntity is { Character.CharacterId: not 0 } crew) CharacterMenuPanel.Open(crew);
        else if (design != null) CharacterInfoPopupPanel.Open(design);
    }

    public void ClosePanel()
    {
        SoundManager.Click();
        closeAction?.Invoke();
    }
}
