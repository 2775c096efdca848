using Orvane.Game.Competition.Ladder;
using Orvane.Game.Net.Transport;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Competition.Matchmaking;

/// <summary>
/// What stands at the galaxy map's button for battles against players: how far the wins in a row are, how many legendary battles
/// the day has left, or what the next search costs.
/// </summary>
public sealed class PvPButtonPanel : Component
{
    /// <summary>Nothing of it changes while the player looks at the map.</summary>
    private const float LookInterval = 0.5f;

    public SceneObject pvpRewardProgressPanel = null!, pvpLimitPanel = null!, pvpCostPanel = null!;
    public Segments pvpRewardProgressBarFrame = null!;
    public Image pvpRewardIcon = null!, pvpRewardProgressFrame = null!;
    public Text pvpLimitText = null!, streakText = null!;

    private static Setting Settings => SettingsManager.Instance.settings;
    internal static bool IsLegendary => My.User.LeagueType == LeagueType.Legendary && Settings.IsFlagEnabled(SettingFlags.LegendaryLeague);

    /// <summary>Battles of the legendary league begin with a golden button, all others with a red one.</summary>
    public static void Dress(Button button, bool isLegendary) => button.Dress(isLegendary ? "gold" : "red");

    protected override void Start()
    {
        pvpRewardProgressPanel.Get<Button>()!.Hovered = isHovered => streakText.Object.Parent!.Active = isHovered;
        Follow(static () => WinStreak.Task is { IsAvailable: true } task ? (task, task.ProgressValue) : default, streak =>
        {
            pvpRewardProgressPanel.Active = streak.task != null;
            if (streak.task is not { TaskDesign: { } design } task) return;
            pvpRewardProgressBarFrame.Show(design.ObjectiveAmount, streak.ProgressValue);
            pvpRewardIcon.SetPicture(WinStreak.IconOf(task));
            streakText.Value = WinStreak.TextOf(task);
        }, LookInterval);
        Follow(static () =>
            (IsShown: IsLegendary && WinStreak.Task is not { IsAvailable: true }, My.User.DailyPVPAttacks, Settings.LegendaryBattleCount),
            day =>
            {
                pvpLimitPanel.Active = day.IsShown;
                pvpLimitText.Value = $"{day.LegendaryBattleCount - day.DailyPVPAttacks}/{day.LegendaryBattleCount}";
            }, LookInterval);
        Follow(static () => IsLegendary, isLegendary => pvpRewardProgressFrame.SetFrame(
            SpriteManager.GetSpriteByKey(isLegendary ? "PVPDailyBar_yellow" : "BF_PointBar1")), LookInterval);
        Follow(static () => !IsLegendary && My.User.NextSearchPrice() != null, isPaid => pvpCostPanel.Active = isPaid, LookInterval);
    }

    /// <summary>There it says what fills the bar.</summary>
    private void LookAtTasks() => LadderMenuPanel.Open(LadderMenuTab.Tasks);
}
