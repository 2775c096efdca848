namespace Orvane.Game.Settings.Pages;

/// <summary>What the game shows by itself, and how fast it zooms.</summary>
public sealed class GameSettingsTab : SerializableSettingTab
{
    /// <summary>From here on the edge counts as the whole screen.</summary>
    private const float WholeScreen = 0.99f;

    private Text crewSidebarText = null!, crewWanderText = null!, battleAlarmText = null!, damageText = null!, taskText = null!,
        seasonText = null!;
    private Text zoomText = null!, leftText = null!, rightText = null!;
    private Slider zoomSlider = null!, leftSlider = null!, rightSlider = null!;
    private SceneObject edgeRows = null!, damageRow = null!;

    public void ToggleCrewSidebar() => Store("CrewSidebarDisabled", !Settings.CrewSidebarDisabled);
    public void ToggleCrewWander() => Store("CrewWanderDisabled", !Settings.CrewWanderDisabled);
    public void ToggleBattleAlarm() => Store("BattleAlarmDisabled", !Settings.BattleAlarmDisabled);
    public void ToggleBattleShowingDamageText() => Store("BattleShowingDamageText", !Settings.BattleShowingDamageText);
    public void ToggleTaskNotification() => Store("TaskProgressionDisplay", ((int)Settings.TaskProgressionDisplay + 1) % 3);
    public void ToggleBattlePassProgressUI() => Store("SeasonProgressUI", !Settings.BattlePassProgressUIEnabled);

    public void UpdateZoomSensitivity()
    {
        Prefs.Set("ZoomSensitivity", zoomSlider.Value);
        Settings.zoomSensitivity = zoomSlider.Value;
        PlayerPrefsHelper.Save();
        UpdateButtonStates();
    }

    public void OnLeftSliderValueChanged(float value)
    {
        Configuration.leftScreenAdaptationValue = KeepEdge("leftOffsetValue", value);
        leftText.Value = value.ShareInPercent();
    }

    public void OnRightSliderValueChanged(float value)
    {
        Configuration.rightScreenAdaptationValue = KeepEdge("rightOffsetValue", value);
        rightText.Value = value.ShareInPercent();
    }

    public override void UpdateButtonStates()
    {
        crewSidebarText.Value = StateOf("Crew Sidebar", !Settings.CrewSidebarDisabled);
        crewWanderText.Value = StateOf("Crew Wander", !Settings.CrewWanderDisabled);
        battleAlarmText.Value = StateOf("Battle Alarm", !Settings.BattleAlarmDisabled);
        damageText.Value = StateOf("Battle Damage Text", Settings.BattleShowingDamageText);
        seasonText.Value = StateOf("Season Progress Notification", Settings.BattlePassProgressUIEnabled);
        taskText.Value = $"{"Task Notifications".Translate()}: {Settings.TaskProgressionDisplay.ToString().Translate()}";
        zoomSlider.Show(Settings.zoomSensitivity);
        zoomText.Value = Settings.zoomSensitivity.ShareInPercent();
        ShowEdge(leftSlider, leftText, Configuration.leftScreenAdaptationValue);
        ShowEdge(rightSlider, rightText, Configuration.rightScreenAdaptationValue);
        base.UpdateButtonStates();
    }

    protected override void Awake()
    {
        edgeRows.Active = Configuration.isSpecialShapedScreen;
        damageRow.Active = FeatureManager.showDamageText;
        UpdateButtonStates();
    }

    private float KeepEdge(string key, float value)
    {
        float kept = Math.Min(value, WholeScreen);
        Prefs.Set(key, kept);
        PlayerPrefsHelper.Save();
        return kept;
    }

    private static void ShowEdge(Slider slider, Text text, float value)
    {
        float shown = value >= WholeScreen ? 1 : value;
        slider.Show(shown);
        text.Value = shown.ShareInPercent();
    }
}
