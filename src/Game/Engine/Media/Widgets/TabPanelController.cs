namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>A strip of tabs for a part of a screen, with something to show for each.</summary>
public class TabPanelController : Component
{
    public List<Button> tabButtons = [];
    public List<SceneObject> tabContent = [];

    private bool _overrideDefault;

    public int SelectedTab { get; private set; }
    public Button? SelectedButton => tabButtons.ElementAtOrDefault(SelectedTab);
    public SceneObject? SelectedContent => tabContent.ElementAtOrDefault(SelectedTab);

    public virtual void ChangeTab(int index)
    {
        _overrideDefault = true;
        DeselectAllTabs(index);
        SelectedTab = index;
        tabButtons[index].Interactable = false;
        tabContent[index].Active = true;
    }

    /// <summary>What the one at the index shows stays, so that it doesn't appear anew.</summary>
    public void DeselectAllTabs(int index)
    {
        foreach (Button button in tabButtons) button.Interactable = true;
        for (int i = 0; i < tabContent.Count; i++)
            if (i != index) tabContent[i].Active = false;
    }

    public void EnableTab(int index)
    {
        if (Has(index, "enable")) tabButtons[index].Object.Active = true;
    }

    /// <summary>The choice moves on before its tab goes.</summary>
    public void DisableTab(int index)
    {
        if (!Has(index, "disable")) return;
        if (index == SelectedTab && (index > 0 || tabButtons.Count > 1)) ChangeTab(index > 0 ? index - 1 : 1);
        tabButtons[index].Object.Active = false;
    }

    public void DisableAllTabs()
    {
        foreach (Button button in tabButtons) button.Object.Active = false;
    }

    protected override void Start()
    {
        if (!_overrideDefault && tabButtons.Count > 0) ChangeTab(0);
    }

    private bool Has(int index, string wish)
    {
        if (index >= 0 && index < tabButtons.Count) return true;
        OvsDebug.LogWarning($"TabOutOfBounds: Tried to {wish} tab at index {index} when TabCount is {tabButtons.Count}");
        return false;
    }
}
