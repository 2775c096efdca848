using System.Collections;

namespace Orvane.Game.Engine.Shared;

/// <summary>The way from one scene to the next, and clearing what was stored of the server's tables and files.</summary>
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

    /// <summary>Remembers which version of a table is stored on the device.</summary>
    public void SaveDesignVersionPlayerPref(string versionName, int version) => Pending.Note();

    /// <summary>All tables are downloaded anew at the next start.</summary>
    public void ClearPlayerPrefVersionNumbers() => Pending.Note();

    public bool DeleteDataFiles() => Pending.Noted(false);
    public bool DeleteAssetFiles(bool deleteLanguageOnly = false) => Pending.Noted(false);

    /// <summary>Both of the above; true when all went well.</summary>
    public bool DeleteTempFiles(bool deleteLanguageOnly = false) => Pending.Noted(false);
}
