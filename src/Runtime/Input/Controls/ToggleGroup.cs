namespace Orvane.Runtime;

/// <summary>Only one toggle is on, of those below the group's object.</summary>
public class ToggleGroup : Component
{
    public Toggle? Chosen { get; private set; }

    internal void HandleToggle(Toggle toggle)
    {
        Toggle? before = Chosen;
        if (toggle.IsOn) Chosen = toggle;
        else if (before == toggle) Chosen = null;
        if (toggle.IsOn && before != toggle && before.Exists()) before.IsOn = false;
        OnChoice();
    }

    /// <summary>Whether the toggles in one of the group's children belong to it.</summary>
    protected internal virtual bool Holds(SceneObject child) => true;

    /// <summary>Another toggle may be on now.</summary>
    protected virtual void OnChoice() { }
}
