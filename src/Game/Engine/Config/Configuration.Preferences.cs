/*
 * Turns stored preferences into typed answers for the rest of the game. The properties keep no
 * copy: each one asks the store again, so a changed setting counts at the next read. Awake calls
 * DropDamagedPreferences before it reads anything, so the window, frame rate and zoom are set from
 * values that were checked against the ranges.
 */
namespace Orvane.Game.Engine.Config;

/// <summary>What the player has chosen in the settings.</summary>
public sealed partial class Configuration
{
    private const int UsualFrameRate = 60;

    /// <summary>Settings that are numbers, with their ranges.</summary>
    private static readonly (string Key, float Least, float Most)[] ranges =
    [
        ("MusicVolume", 0, 1), ("SoundVolume", 0, 1), ("ZoomSensitivity", 0.01f, 10), ("leftOffsetValue", 0, 1),
        ("rightOffsetValue", 0, 1), ("TargetFPS", 15, 1000), (PCConfiguration.WindowModeKey, 0, 3), (PCConfiguration.WidthKey, 1, 100000),
        (PCConfiguration.HeightKey, 1, 100000), ("TaskProgressionDisplay", 0, 2), ("CrewSidebarDisabled", 0, 1),
        ("CrewWanderDisabled", 0, 1), ("BattleAlarmDisabled", 0, 1), ("BattleShowingDamageText", 0, 1), ("SeasonProgressUI", 0, 1),
        ("HapticFeedbackDisabled", 0, 1), ("BattleOptimizerEnabled", 0, 1), ("LightingModeEnabled", 0, 1), ("BattleShakeEnabled", 0, 1),
    ];

    public bool BattleShakeEnabled => Stored("BattleShakeEnabled", 1) == 1;
    public bool LightingSettingEnabled => Stored("LightingModeEnabled", 1) == 1;
    /// <summary>
    /// Compares for difference only: a stored 30 and a stored 144 both give true, while 60 or
    /// nothing stored gives false.
    /// </summary>
    public bool LowerFPSEnabled => Stored("TargetFPS", UsualFrameRate) != UsualFrameRate;

    /// <summary>Off until the player turns it on, which is stored as 0.</summary>
    public bool BattleOptimizerEnabled => Stored("BattleOptimizerEnabled", 1) == 0;

    public bool CrewSidebarDisabled => Stored("CrewSidebarDisabled") == 1;
    public bool CrewWanderDisabled => Stored("CrewWanderDisabled") == 1;
    /// <summary>
    /// The key stores the opposite, and a missing one counts as 1, so this is false until a 0 is
    /// stored.
    /// </summary>
    public bool HapticFeedbackEnabled => Stored("HapticFeedbackDisabled", 1) == 0;
    public bool BattleAlarmDisabled => Stored("BattleAlarmDisabled") == 1;
    public bool BattleShowingDamageText => Stored("BattleShowingDamageText") == 1;

    /// <summary>
    /// Without a choice by the player, the feature switch decides. The cast checks nothing; the
    /// range 0 to 2 is only enforced at startup.
    /// </summary>
    public TaskProgressionDisplay TaskProgressionDisplay =>
        (TaskProgressionDisplay)Stored("TaskProgressionDisplay", (int)FeatureManager.taskProgressionDisplay);

    public bool BattlePassProgressUIEnabled => Stored("SeasonProgressUI") == 1;
    public bool LastPublicChatChannel => Stored("LastPublicChatChannel") == 1;

    private static Prefs Prefs => GameRun.Current.Stage.Platform.Prefs;

    /// <summary>A value that no control can have set goes back to the usual one, and only that.</summary>
    private void DropDamagedPreferences()
    {
        foreach ((string key, float least, float most) in ranges)
        {
            // NaN fails both comparisons below, so a key that is there but yields this fallback is
            // removed too.
            float value = Prefs.GetFloat(key, float.NaN);
            if (!Prefs.Has(key) || value >= least && value <= most) continue;
            // Removal lets each reader's own default apply: a ZoomSensitivity of 0 is below 0.01,
            // goes, and Awake then reads 1.
            Prefs.Remove(key);
            Stage.Run.Log.Warning($"The setting '{key}' was damaged, so it is the usual one again.");
        }
    }

    private static int Stored(string key, int otherwise = 0) => Prefs.GetInt(key, otherwise);
}
