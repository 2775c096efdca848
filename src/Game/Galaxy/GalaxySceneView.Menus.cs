using Orvane.Game.Adventure;
using Orvane.Game.Adventure.Story;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.SeasonPass;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Galaxy;

/// <summary>What menus, keys and the rest of the game ask of the display that is in charge.</summary>
public sealed partial class GalaxySceneView
{
    public SceneObject? headquartersButton;

    /// <summary>For the operator's people: begins any mission.</summary>
    public SceneObject missionDebugPanel = null!;

    public TextField customMissionDesignIdInputField = null!, customMissionEventIdInputField = null!;

    public ServerLoadIcon GetServerLoadIcon() => serverLoadIcon;

    public void UIMenuVisible(bool isVisible, UIMenuEvent menuEvent, MenuPanel? panel) =>
        uiGreyScreen.Attend(isVisible, menuEvent, panel);

    public void OnClickWikiManual() => WebViewPanel.Open();

    public void HandleEscapeButtonPress()
    {
        if (IsInspecting) inspectUI.HandleEscapeButtonPress();
        else returnToShipButton?.TryClick();
    }

    /// <summary>The season's button is only there during a season.</summary>
    public void CheckActiveBattlePass()
    {
        if (headquartersButton == null) return;
        headquartersButton.Active = SeasonManager.Instance.IsOpenToPlayer;
        headquartersButton.Alpha = 0;
        headquartersButton.Fade(1, 0.5f);
    }

    /// <summary>Opens the season pass, once the player was introduced to it at home.</summary>
    public void HeadquartersButtonClicked()
    {
        if (headquartersButton == null || !Stage.Platform.Prefs.Has(BPFirstTimeController.BP_FirstTime_Intro)) return;
        Sounds.PlaySound("menuOpen.ogg");
        headquartersButton.Interactable = false;
        AlertController.StartAssetDownload(AssetDownloadHelper.FilesOf(FileDownloadCategory.BattlePass), endAction: success =>
        {
            if (!headquartersButton.Exists()) return;
            headquartersButton.Interactable = true;
            if (success) BPPanelController.Open();
        });
    }

    public void RunTestMission()
    {
        if (MissionManager.Instance.GetMissionDesignById(customMissionDesignIdInputField.Value.ToNumber()) is { } mission)
            StorySceneController.Enter(new ToldMission(mission, TestEventId: customMissionEventIdInputField.Value.ToNumber()));
        else AlertController.ShowError("An error has occurred.".Translate());
    }
}
