using Orvane.Game.Home.Crew.Equipment;
using Orvane.Game.Home.Scene.Deeds;

namespace Orvane.Game.Home.Crew.Profile;

/// <summary>The way to the next level.</summary>
public sealed partial class CharacterMenuPanel
{
    public Button levelUpButton = null!;
    public Image levelUpCostIcon = null!;
    public Text levelUpText = null!;
    private Text levelUpCaption = null!;

    /// <summary>Raises the member's level. The scene takes the price, and tells the player what goes wrong.</summary>
    public void UpgradeCharacter()
    {
        if (Subject is not { Character: { } record } crew) return;
        levelUpButton.Interactable = false;
        int before = record.Level;
        CrewGrowing.Instance?.UpgradeCharacter(crew, CheckPostUpgrade, () => levelUpButton.Interactable = true);

        void CheckPostUpgrade()
        {
            if (this.Exists()) GoOn(record, hasRisen: record.Level > before);
        }
    }

    /// <summary>The menu closes when nothing is left to raise.</summary>
    private void GoOn(OvCharacter record, bool hasRisen)
    {
        if (record.Xp < record.MaxXP || record.Level >= CharacterManager.MAX_CHARACTER_LEVEL)
        {
            HandleClose();
            return;
        }
        levelUpButton.Interactable = true;
        equipmentPage.ListAgain();
        // The menu covers who is celebrating on the ship.
        if (hasRisen) duplicatedCharacter?.Figure?.RunLevelUpEffect();
    }

    private static int ShipLimit => My.ShipLevel * CharacterManager.LEVELS_PER_SHIP;

    private static bool CanRise(OvCharacter record) => !record.IsBorrowedCrew && record.Xp >= record.MaxXP
        && record.Level < Math.Min(CharacterManager.MAX_CHARACTER_LEVEL, ShipLimit);

    private static bool IsRising(OvCharacter record) => CrewGrowing.Instance?.IsRising(record) == true;

    /// <summary>
    /// Begins with what the next level brings, and does so again when the member changes, but not by what is put on in the fitting room.
    /// The values turn by themselves until the player turns them.
    /// </summary>
    private void ShowNextLevel(bool canRise)
    {
        if (Subject.Character is not { } record) return;
        bool goesOn = statsPanel.ovCharacter == record && statsPanel.canToggleStats == canRise;
        if (goesOn && CharacterInventoryMenuPanel.Shown != null) return;
        statsPanel.canToggleStats = statsPanel.displayUpgradeStats = canRise;
        if (!goesOn) statsPanel.AssignCharacter(record);
    }

    private void ShowLevelUp(OvCharacter record)
    {
        bool isOpen = CanRise(record);
        levelUpButton.Object.Active = !My.Place.Berths.AreLent && !record.IsBorrowedCrew;
        levelUpButton.Interactable = isOpen && !IsRising(record);

        int cost = isOpen ? CrewGrowing.LevelUpCost(record) : 0;
        levelUpCaption.Object.Active = isOpen;
        levelUpCostIcon.Object.Active = cost > 0;
        levelUpText.Color = PriceColor.Of(cost <= My.Ship.TotalGas);
        levelUpText.Value = cost > 0 ? cost.ToAmountString()
            : isOpen ? "FREE".Translate()
            : record.Level >= CharacterManager.MAX_CHARACTER_LEVEL ? "Max Level".Translate().ToUpperInvariant()
            : record.Level < ShipLimit ? "Need {0} XP".Translate((record.MaxXP - record.Xp).ToWholeString()).ToUpperInvariant()
            : "Upgrade Ship".Translate().ToUpperInvariant();
    }
}
