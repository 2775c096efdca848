using System.Collections;

namespace Orvane.Game.Engine.Shared;

/// <summary>The way from one scene to the next.</summary>
public sealed partial class SharedManager
{
    /// <summary>
    /// Leaves the current scene behind the transition screen, for a scene by its name or for one that is being loaded
    /// already. It returns at once.
    /// </summary>
    public void GoToSceneAsync(string scene, string bottomMessage = "", string middleMessage = "", bool clearBattleData = false,
        SceneLoad? operation = null) => Pending.Note();

    /// <summary>The change itself, for routines that wait for it.</summary>
    public IEnumerator GoToSceneAsyncTask(string scene, string bottomMessage = "", string middleMessage = "",
        SceneLoad? operation = null)
    {
        Pending.Note();
        yield break;
    }

    /// <summary>Covers the screen for the change between the home view and the galaxy map.</summary>
    public void ToggleGalaxyMapAsync(Action? endAction)
    {
        Pending.Note();
        endAction?.Invoke();
    }

    public void ForceRestart() => GameController.ReloadGame(false);
}
