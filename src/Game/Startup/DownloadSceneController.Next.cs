/*
 * Picks the scene that follows loading, reads it ahead, shows the last notices and then hands
 * over. DownloadUserTables calls PreloadNextScene once the player's tables are in, because the
 * choice depends on the ship, the quiz and the messages. The name and the running load are kept in
 * two fields: TellNotices looks at the name, and LoadNextScene passes both on. If the load is
 * missing or has failed, LoadNextScene falls back to a simpler choice.
 */
using System.Collections;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Social;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Startup;

/// <summary>The scene that comes after this one. It is read while the last data arrives.</summary>
public sealed partial class DownloadSceneController
{
    /// <summary>
    /// Null until PreloadNextScene has run. LoadNextScene treats null just like a load that ended
    /// with an error.
    /// </summary>
    private SceneLoad? operation;
    private string preloadedSceneName = "";

    /// <summary>
    /// The pattern fails for null as well as for an id of 0 or less, so it can be asked before any
    /// ship was downloaded.
    /// </summary>
    private static bool HasShip => My.ShipIfAny is { ShipId: > 0 };

    /// <summary>
    /// Name and operation are set together and have to stay a pair, since LoadNextScene hands both
    /// to GoToSceneAsync as one load.
    /// </summary>
    private void PreloadNextScene()
    {
        Configuration.sceneTransitioning = true;
        preloadedSceneName = $"{ChooseNextScene()}";
        operation = Stage.Scenes.Preload(preloadedSceneName);
    }

    /// <summary>
    /// The order of the checks is the priority. Battle verification needs no account and goes
    /// first; the ship check comes before My.Ship.ShipId is read; a waiting quiz wins over
    /// important messages.
    /// </summary>
    private static GameSceneName ChooseNextScene()
    {
        if (Configuration.Instance.BattleVerificationMode)
        {
            // Fills in an empty ship only where none is stored; one that DownloadShip has put
            // there stays.
            ShipManager.Instance.playerOvShip ??= new();
            OvsDebug.Log("Battle Verification Mode detected.");
            if (Configuration.Instance.IsSyncTestBuild) BattleFrameController.debugMode = true;
            return GameSceneName.BattleScene;
        }
        if (!HasShip)
        {
            OvsDebug.Log("No User account detected. Loading account creation scene...");
            return GameSceneName.CreateRoleScene;
        }
        OvsDebug.Log($"ShipId: {My.Ship.ShipId}");
        if (UserManager.currentQuiz != null) return GameSceneName.QuizScene;
        return MessageManager.Instance.DoesUserHaveImportantMessage() ? GameSceneName.TournamentRewardScene : GameSceneName.MainScene;
    }

    /// <summary>Players who have to know something before they begin are told.</summary>
    private async Task TellNotices()
    {
        GameHooks.Current.ReportStep(BuriedPointEnum.ProgressBarCompleted);
        StoredData.SaveDesignVersionPlayerPref("ServerSettingVersion", Settings.ServerSettingVersion);
        if (preloadedSceneName is not (nameof(GameSceneName.IntroScene) or nameof(GameSceneName.CreateRoleScene)))
            TutorialManager.Instance.InitTutorialStatus();
        ReportLevel();
        OvsDebug.Log($"Time Elapsed: {(LocalTime - lastTimeCheck).TotalSeconds}");
        if (!Configuration.Instance.IsBattleVerificationUser)
        {
            // A player gets one of the two notices at most: where the test server disclaimer
            // applies, maintenance isn't mentioned.
            if (!Configuration.Instance.IsProdEnvironment && FeatureManager.showTestServerNotification) await Read(ShowBetaDisclaimer);
            else await TellOfMaintenance();
        }
        // The notices of this scene go with it, and somebody may be reading one.
        await Read(read => Run(CallWhenRead(read)));
    }

    /// <summary>
    /// Returns at once when the date has passed, the player was told before, or there is no
    /// message. The minutes are cut, not rounded: with 90 seconds left, 1.5 becomes 1, and below a
    /// minute the text says 0.
    /// </summary>
    private async Task TellOfMaintenance()
    {
        TimeSpan left = Settings.MaintenanceDate - My.Now;
        if (left <= default(TimeSpan) || progress.Value.WasToldOfMaintenance || string.IsNullOrWhiteSpace(Settings.MaintenanceMessage))
            return;
        // Noted before the wait, so it already holds while the dialog is still open.
        progress.Value.WasToldOfMaintenance = true;
        await Read(read => AlertController.ShowAlert("Scheduled Server Maintenance".Translate(),
            "We will be performing a scheduled server maintenance beginning in {0} minutes. You will not be able to login or perform any actions while the server is under maintenance."
                .Translate((int)left.TotalMinutes), closeAction: read));
    }

    /// <summary>
    /// Looks once a frame and calls back when no menu panel is open. If none is open to begin with,
    /// it calls back without waiting.
    /// </summary>
    private static IEnumerator CallWhenRead(Action read)
    {
        while (MenuPanelController.IsMenuPanelOpen) yield return null;
        read();
    }

    /// <summary>
    /// Reports a level only when it exceeds the one stored on the device. With 4 stored and a ship
    /// of level 5 it sends UpdateRole and stores 5; at the next start 5 &gt; 5 fails and EnterGame
    /// is sent. A ship without a design counts as level 1, which is never an update.
    /// </summary>
    private void ReportLevel()
    {
        const string LevelKey = "OvsLocalLevel";
        if (!My.Place.Standing.HasCareer || !HasShip) return;
        int level = My.Ship.ShipDesign?.ShipLevel ?? 1;
        if (level > 1 && level > Stage.Platform.Prefs.GetInt(LevelKey))
        {
            Channel.ReportRoleInfo(ReportRoleType.UpdateRole);
            Stage.Platform.Prefs.Set(LevelKey, level);
        }
        else Channel.ReportRoleInfo(ReportRoleType.EnterGame);
    }

    /// <summary>Hands over to the scene that was chosen, whatever the name; the name of this scene begins anew.</summary>
    public void LoadNextScene(string scene, string message, Action<SceneObject>? tell = null)
    {
        // Going to the loading scene means starting over, so this returns before any of the steps
        // for leaving are taken.
        if (scene == nameof(GameSceneName.LoadingScene))
        {
            ReloadScene(false);
            return;
        }
        isLeaving = true;
        PusherManager.Instance.SetupPusher();
        if (HasShip)
        {
            GameHooks.Current.ReportStep(BuriedPointEnum.PreEnterMainScene);
            HeartbeatManager.Instance.InitializeHeartbeat(true);
        }
        sceneComplete = true;
        // False both for a missing operation and for one with an error. The name and the operation
        // then both change: Otherwise is loaded afresh, without the half-made load.
        bool isPrepared = operation is { Error: null };
        SharedManager.Instance.GoToSceneAsync(isPrepared ? preloadedSceneName : $"{Otherwise}", "Exiting Hyperspace...".Translate(),
            operation: isPrepared ? operation : null);
    }

    /// <summary>The scene for a player whose own couldn't be prepared.</summary>
    private static GameSceneName Otherwise =>
        !HasShip ? GameSceneName.IntroScene : UserManager.currentQuiz != null ? GameSceneName.QuizScene : GameSceneName.MainScene;
}
