namespace Orvane.Game.Settings.Pages;

/// <summary>
/// The settings, a tab for each page. What a page keeps back is applied, discarded, or asked about when the player leaves it.
/// </summary>
public sealed partial class SettingsMenuPanel : TabbedMenuPanel
{
    /// <summary>How many seconds the player has to keep a window that they may not even see.</summary>
    public const float GraphicsApplyTimeout = 15;

    public Button ApplyButton = null!, RevertButton = null!;
    public Text ApplyButtonText = null!, RevertButtonText = null!;

    private SerializableSettingTab? Page => currentTab >= 0 && currentTab < tabPanels.Length ? PageOf(currentTab) : null;

    /// <summary>Leaves a player without a ship only the tabs that make sense then.</summary>
    public static void IntroSceneControllerCheck(SettingsMenuPanel panel)
    {
        if (GameController.CurrentScene is not (GameSceneName.IntroScene or GameSceneName.CreateRoleScene)) return;
        AlertController.settingsPanel = panel.Object;
        panel.ShowTab(2, playSound: true);
        panel.DisableTabsForIntroScene(2, 3);
    }

    /// <summary>Leaves the player only these tabs.</summary>
    public void DisableTabsForIntroScene(params int[] indices)
    {
        for (int i = 0; i < tabButtons.Length; i++) tabButtons[i].Object.Active = indices.Contains(i);
    }

    public override void ShowTab(int tabIndex, bool playSound) => UnsavedSettingsCheck(() =>
    {
        RevertChanges();
        base.ShowTab(tabIndex, playSound);
    });

    public override void HandleClose() => UnsavedSettingsCheck(base.HandleClose);

    /// <summary>The way back asks as the close button does.</summary>
    public override void CloseMenu()
    {
        if (isShown) UnsavedSettingsCheck(base.CloseMenu);
        else base.CloseMenu();
    }

    public void ApplyChanges()
    {
        if (Page is not { } page || page.CompareDifferences().Count == 0) return;
        page.OnHashMapPreviewApply(page.clonedHashMap);
        if (page is not PerformanceSettingsTab)
        {
            page.Commit();
            return;
        }
        string question = $"""
            {"Are you sure you wish to keep these changes?".Translate()}
            {"They will automatically be reverted in {0} seconds.".Translate(GraphicsApplyTimeout)}
            """;
        AlertController.ShowOptionPanel("Settings have changed".Translate(), question, [new("Save".Translate(), page.Commit)],
            cancelAction: () => page.OnHashMapPreviewApply(page.Saved), autoCancel: GraphicsApplyTimeout);
    }

    public void RevertChanges()
    {
        Page?.OnHashMapInitialize();
        UpdateApplyRevertButtons();
    }

    protected override void Awake()
    {
        base.Awake();
        ApplyButtonText.Value = "Apply & Save Changes".Translate();
        RevertButtonText.Value = "Discard Changes".Translate();
        tabStateChangedDelegate = OnTabChange;
        ShowTab(0, playSound: false);
    }

    private void OnTabChange(bool shown, int index)
    {
        if (!shown) return;
        UpdateApplyRevertButtons();
        PageOf(index).PendingChangesDelegate = _ => UpdateApplyRevertButtons();
    }

    private void UnsavedSettingsCheck(Action complete)
    {
        if (Page?.CompareDifferences().Count is not > 0)
        {
            complete();
            return;
        }
        AlertController.AskToDiscard(() =>
        {
            // The panel's own way out asks again.
            Page?.OnHashMapInitialize();
            complete();
        });
    }

    private void UpdateApplyRevertButtons()
    {
        bool isPending = Page?.CompareDifferences().Count > 0;
        ApplyButton.Object.Active = isPending;
        RevertButton.Object.Active = isPending;
    }

    private SerializableSettingTab PageOf(int index) => tabPanels[index].Get<SerializableSettingTab>()!;
}
