namespace Orvane.Game.Settings.Pages;

/// <summary>
/// A page of the settings. Most of what stands on it changes at once; the rest is written into a copy of the values in force, and
/// waits there until the player applies it.
/// </summary>
public abstract class SerializableSettingTab : Component
{
    /// <summary>Hidden on this page.</summary>
    public List<SceneObject> PcBuildSceneObjects = [];

    /// <summary>What only works while the player is at home.</summary>
    public List<Control> MainSceneSceneObjects = [];

    /// <summary>True after a value was chosen, false after the values were applied.</summary>
    public Action<bool>? PendingChangesDelegate;

    protected Dictionary<string, object> originalHashMap = [];

    /// <summary>The values in force.</summary>
    public IReadOnlyDictionary<string, object> Saved => originalHashMap;

    /// <summary>The values that the page shows.</summary>
    public Dictionary<string, object> clonedHashMap { get; private set; } = [];

    protected static Configuration Settings => Configuration.Instance;
    protected Prefs Prefs => Stage.Platform.Prefs;

    public void SetBufferVariable(string key, object value)
    {
        clonedHashMap[key] = value;
        PendingChangesDelegate?.Invoke(true);
    }

    public void FlipBufferBool(string key) => SetBufferVariable(key, !(bool)clonedHashMap[key]);

    public bool GetBufferBool(string key) => clonedHashMap.GetValueOrDefault(key) is true;
    public int GetBufferInt(string key) => clonedHashMap.GetValueOrDefault(key) as int? ?? 0;

    /// <summary>What the player has chosen and not applied yet.</summary>
    public List<KeyValuePair<string, object>> CompareDifferences() => [.. clonedHashMap.Except(originalHashMap)];

    /// <summary>Called when the chosen values have come into force.</summary>
    public void Commit()
    {
        originalHashMap = new(clonedHashMap);
        OnHashMapApply(originalHashMap);
        PlayerPrefsHelper.Save();
        UpdateButtonStates();
    }

    public virtual void UpdateButtonStates()
    {
        foreach (Control control in MainSceneSceneObjects) control.Interactable = GameController.CurrentScene == GameSceneName.MainScene;
        foreach (SceneObject item in PcBuildSceneObjects) item.Active = false;
    }

    /// <summary>Shows the values in force again.</summary>
    public virtual void OnHashMapInitialize()
    {
        clonedHashMap = new(originalHashMap);
        UpdateButtonStates();
    }

    public virtual void OnHashMapApply(Dictionary<string, object> map) => PendingChangesDelegate?.Invoke(false);

    /// <summary>Shows what the values would do, before the player decides.</summary>
    public virtual void OnHashMapPreviewApply(IReadOnlyDictionary<string, object> map) { }

    protected static string StateOf(string name, bool isOn) => $"{name.Translate()}: {(isOn ? "Enabled" : "Disabled").Translate()}";

    /// <summary>Keeps a choice that counts at once.</summary>
    protected void Store(string key, bool isOn) => Store(key, isOn ? 1 : 0);

    protected void Store(string key, int value)
    {
        Prefs.Set(key, value);
        PlayerPrefsHelper.Save();
        UpdateButtonStates();
    }

    /// <summary>Changes something of the player's account. The server's answer decides.</summary>
    protected void RequestChange(string waiting, Action<Action<Outcome>> request, string failure = "Error", Action? then = null)
    {
        request(AlertController.WaitForAnswer(ended =>
        {
            if (!ended.Succeeded) AlertController.ShowAlert(failure.Translate(), ended.Message, isError: true);
            else if (this.Exists())
            {
                UpdateButtonStates();
                then?.Invoke();
            }
        }, waiting));
    }
}
