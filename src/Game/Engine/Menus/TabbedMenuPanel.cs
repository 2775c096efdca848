namespace Orvane.Game.Engine.Menus;

public delegate void TabStateChangedDelegate(bool shown, int index);

/// <summary>A menu with tabs, one part of the panel for each.</summary>
public abstract class TabbedMenuPanel : MenuPanel
{
    public Button[] tabButtons = [];
    public Text?[] tabButtonText = [];

    /// <summary>Keys of the texts on the tabs; an empty one leaves the tab as its template has it.</summary>
    public string[] tabButtonTextStrings = [];

    public SceneObject[] tabPanels = [];

    /// <summary>The template brings the pictures of the tabs itself.</summary>
    public bool customImages;

    public TabStateChangedDelegate? tabStateChangedDelegate;

    /// <summary>-1 while none is shown.</summary>
    public int currentTab { get; protected set; }

    public virtual void ShowTab(int tabIndex, bool playSound) => Pending.Note();

    public void ShowTab(int tabIndex) => ShowTab(tabIndex, true);

    public void SetCurrentTab(int tab) => currentTab = tab;
}
