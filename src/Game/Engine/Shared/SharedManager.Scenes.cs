using System.Collections;

namespace Orvane.Game.Engine.Shared;

/// <summary>The way from one scene to the next, behind a curtain that always opens again.</summary>
public sealed partial class SharedManager
{
    /// <summary>Somebody may open the curtain while it closes; nobody shall wait for it for ever.</summary>
    private const float LongestClosing = 2;

    private bool isSwitching;

    /// <summary>The last switch that was asked for, and where it leads.</summary>
    private (Routine? Switch, string Scene) latest;

    /// <summary>The player is on the way to another scene. What begins in this one nobody would see.</summary>
    public bool IsLeaving => latest.Switch is { IsDone: false };

    /// <summary>
    /// Leaves the current scene for another one by its name, or for one that is being loaded already. It returns at once; a switch
    /// that is under way ends first.
    /// </summary>
    /// <param name="tell">See <see cref="SceneControllerInterface.LoadNextScene"/>.</param>
    public void GoToSceneAsync(string scene, string bottomMessage = "", string middleMessage = "", SceneLoad? operation = null,
        Action<SceneObject>? tell = null)
    {
        GameHooks.Current.SceneCloses();
        GoToSceneAsyncTask(scene, bottomMessage, middleMessage, operation, tell);
    }

    /// <summary>The switch itself. It goes on when whoever waits for it goes with the old scene.</summary>
    public Routine GoToSceneAsyncTask(string scene, string bottomMessage = "", string middleMessage = "", SceneLoad? operation = null,
        Action<SceneObject>? tell = null)
    {
        // Two requests for one scene mean one switch. A game that starts anew forgets the player's ship, so nothing else may follow before
        // it has.
        if (operation == null && latest is { Switch: { IsDone: false } underWay }
            && (latest.Scene == scene || latest.Scene == nameof(GameSceneName.LoadingScene))) return underWay;
        Routine next = Run(SwitchScene(scene, bottomMessage, middleMessage, operation, tell));
        latest = (next, scene);
        return next;
    }

    private IEnumerator SwitchScene(string scene, string bottomMessage, string middleMessage,
        SceneLoad? operation, Action<SceneObject>? tell)
    {
        while (isSwitching) yield return null;
        isSwitching = true;
        bool isDone = false;
        try
        {
            OvsDebug.Log($"Changing scene to {scene}");
            AlertController.ToggleTransitionScreen(true, bottomMessage, middleMessage);
            yield return AfterClosing(FreeSceneData);

            Configuration.sceneTransitioning = operation != null;
            operation = (operation ?? Stage.Scenes.Preload(scene)).Allow(tell);
            yield return operation;
            if (operation.Error != null) yield break;

            Configuration.sceneTransitioning = false;
            AlertController.RefreshNotifications();
            OpenCurtain();
            isDone = true;
        }
        finally
        {
            isSwitching = false;
            if (!isDone) TellOfFailedSwitch();
        }
    }

    private IEnumerator AfterClosing(Action? action)
    {
        for (float left = LongestClosing; AlertController.GetTransitionProgress() < 1 && left > 0; left -= Stage.Clock.RealDelta)
            yield return null;
        action?.Invoke();
    }

    /// <summary>What the last scene needed goes before the next one comes.</summary>
    private static void FreeSceneData()
    {
        AlertController.StopWaiting();
        SoundManager.Instance.StopSpeech();
        SpriteManager.Instance.ClearEngineSpriteData();
        OvsDebug.Log("Scene Cleared Sprite Data");
        AnimationManager.Instance.ResetAnimationData();
        SoundManager.Instance.ResetSoundMemoryPool();
    }

    private static void OpenCurtain()
    {
        if (GameController.CurrentSceneController is { } controller) controller.OpenCurtain();
        else AlertController.ToggleTransitionScreen(false);
    }

    /// <summary>Tells the player only that it failed; the error is in the log.</summary>
    private static void TellOfFailedSwitch()
    {
        Configuration.sceneTransitioning = false;
        AlertController.ToggleTransitionScreen(false);
        AlertController.ShowError("An error has occurred. Please try again.".Translate(),
            static () => GameController.ReloadGame());
    }
}
