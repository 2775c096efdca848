using System.Collections.Frozen;

namespace Orvane.Game.Engine.Core.SceneRegistry;

/// <summary>
/// Tells which scene is shown and who controls it, so that code for several scenes names none of them. Ask again each
/// time: controllers go with their scene.
/// </summary>
public static class GameController
{
    /// <summary>Asked many times a frame, so without reading the name anew.</summary>
    private static readonly FrozenDictionary<string, GameSceneName> byName = Enum.GetValues<GameSceneName>()
        .ToFrozenDictionary(scene => scene.ToString());

    public static GameSceneName CurrentScene => byName.GetValueOrDefault(Root.Name, GameSceneName.Unknown);

    public static SceneControllerInterface? CurrentSceneController => Find<SceneControllerInterface>();
    public static UIManagerInterface? CurrentUIManager => Find<UIManagerInterface>();

    private static SceneObject Root => GameRun.Current.Stage.Scenes.Active;

    /// <summary>Leaves the current scene for another one, as <see cref="SceneControllerInterface.LoadNextScene"/> does.</summary>
    public static void LeaveFor(string scene, string message = "", Action<SceneObject>? tell = null)
    {
        if (CurrentSceneController is { } controller) controller.LoadNextScene(scene, message, tell);
        else SharedManager.Instance.GoToSceneAsync(scene, message, tell: tell);
    }

    /// <summary>Asks again for all that the server knows, where the device can't be sure of it.</summary>
    public static void LoadAgain()
    {
        AlertController.DropShipPopups();
        AlertController.DropNotes();
        LeaveFor(nameof(GameSceneName.LoadingScene));
    }

    /// <summary>Starts the game again from the loading scene, after a failure for example; without what was stored, if need be.</summary>
    public static void ReloadGame(bool clearCache = false)
    {
        GameHooks.Current.GameReloads();
        // First the downloads end: they would write what is being cleared.
        AssetFileManager.Instance.StopRoutines();
        if (clearCache)
        {
            StoredData.ClearPlayerPrefVersionNumbers();
            StoredData.DeleteTempFiles();
        }
        LoadAgain();
        TwDebugMethodCall.Clear();
    }

    private static T? Find<T>() where T : class, IScenePart
    {
        if (CurrentScene == GameSceneName.Unknown) return null;
        foreach (T part in GameRun.Current.Stage.FindAll<T>())
            if (part.IsInCharge && ((Component)(object)part).Object.Scene == Root) return part;
        return null;
    }
}
