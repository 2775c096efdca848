using Orvane.Game.Startup;

namespace Orvane.Game.Engine.Config;

/// <summary>What the player has chosen in the settings.</summary>
public sealed partial class Configuration
{
    private const int UsualFrameRate = 60;

    public bool FacebookEnabled => Stored("FacebookDisabled") == 0;
    public bool BattleShakeEnabled => Stored("BattleShakeEnabled", 1) == 1;
    public bool LightingSettingEnabled => Stored("LightingModeEnabled", 1) == 1;
    public bool LowerFPSEnabled => Stored("TargetFPS", UsualFrameRate) != UsualFrameRate;

    /// <summary>The settings store 0 for on.</summary>
    public bool BattleOptimizerEnabled => Stored("BattleOptimizerEnabled", 1) == 0;

    public bool CrewSidebarDisabled => Stored("CrewSidebarDisabled") == 1;
    public bool CrewWanderDisabled => Stored("CrewWanderDisabled") == 1;
    public bool HapticFeedbackEnabled => Stored("HapticFeedbackDisabled", 1) == 0;
    public bool BattleAlarmDisabled => Stored("BattleAlarmDisabled") == 1;
    public bool BattleShowingDamageText => Stored("BattleShowingDamageText") == 1;

    public TaskProgressionDisplay TaskProgressionDisplay =>
        (TaskProgressionDisplay)Stored("TaskProgressionDisplay", (int)FeatureManager.taskProgressionDisplay);

    public bool BattlePassProgressUIEnabled => Stored("SeasonProgressUI") == 1;
    public bool LastPublicChatChannel => Stored("LastPublicChatChannel") == 1;

    private static Prefs Prefs => GameRun.Current.Stage.Platform.Prefs;

    private static int Stored(string key, int otherwise = 0) => Prefs.GetInt(key, otherwise);
}
