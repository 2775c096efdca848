namespace Orvane.Game.Home.Scene.Hud;

/// <summary>Menus and scenes that the player reaches from home.</summary>
public partial class MainSceneUIManager
{
    public void GoToScene(string scene, string message = "") => MainSceneController.Instance?.LoadNextScene(scene, message);

    /// <summary>Closes all menus and opens the bank.</summary>
    public void OpenBankMenu() => Pending.Note();

    public void OpenShipColorPickerMenu() => Pending.Note();

    /// <summary>The research of the chosen room.</summary>
    public void ShowResearchMenu() => Pending.Note();

    /// <summary>The orders of the chosen room or crew member.</summary>
    public void ShowAIMenu() => Pending.Note();

    /// <summary>The item to give is set on the panel before.</summary>
    public void ShowDonationMenu() => Pending.Note();

    /// <summary>The item to repair is set on the panel before.</summary>
    public void ShowRepairMenu() => Pending.Note();

    /// <summary>Collects everything, then offers to fill up all ammunition.</summary>
    public void RebuildAmmoClicked() => Pending.Note();

    /// <summary>Attacks a fleet's starbase, if the player's ship is fit for it.</summary>
    public void RaidAlliance(OvAlliance alliance) => Pending.Note();

    /// <summary>The crew member who was hired steps forward.</summary>
    public void CrewDownloaded(OvMainCharacter character) => Pending.Note();

    /// <summary>The merge of two crew members, who are set before, is shown.</summary>
    public void MergedCharacterAssetsDownloaded(OvMainCharacter character) => Pending.Note();

    /// <summary>The entrance tells the statistics from where the player came to the regional league.</summary>
    public void OnClickGotoLeagueSceneButton(int index) => Pending.Note();

    /// <summary>Follows the link with which the game was opened.</summary>
    public void CheckDeepLink() => Pending.Note();

    /// <summary>The regional edition's monthly card, when there is a reason to show it.</summary>
    public void CheckMonthCardPanel() => Pending.Note();
}
