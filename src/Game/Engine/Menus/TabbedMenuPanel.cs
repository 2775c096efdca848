namespace Orvane.Game.Engine.Menus;

public delegate void TabStateChangedDelegate(bool shown, int index);

/// <summary>A menu with tabs, one part of the panel for each.</summary>
public abstract partial class TabbedMenuPanel : MenuPanel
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

    public virtual void ShowTab(int tabIndex, bool playSound)
    {
        if (playSound) SoundManager.Instance.PlaySound("RoomSelection.ogg");
        HideAllTabPanels();
        if (tabIndex < 0 || tabIndex >= tabButtons.Length || tabIndex >= tabPanels.Length)
        {
            GameRun.Current.Log.Error("TabIndex is greater than the number of menu panel tabs or buttons");
            return;
        }
        currentTab = tabIndex;
        // The disabled picture is that of the chosen tab.
        tabButtons[tabIndex].Interactable = false;
        tabPanels[tabIndex].Active = true;
        tabStateChangedDelegate?.Invoke(true, tabIndex);
    }

    public void ShowTab(int tabIndex) => ShowTab(tabIndex, playSound: true);

    protected override void Awake()
    {
        base.Awake();
        currentTab = 0;
        if (!customImages) DressTabs();
        for (int i = 0; i < Math.Min(tabButtonText.Length, tabButtonTextStrings.Length); i++)
            if (tabButtonText[i] is { } label && tabButtonTextStrings[i].Length > 0) label.Value = tabButtonTextStrings[i].Translate();
    }

    private void DressTabs()
    {
        SpriteDesign? active = SpriteManager.GetSpriteByKey("chatTagFrameActive");
        foreach (Button button in tabButtons)
        {
            SharedManager.Instance.SetSpriteKey(button.Object, "chatTagFrame", nativeSize: false, ImageMode.Sliced);
            SharedManager.Instance.SetImageSpriteStates(button, active, active);
        }
    }

    private void HideAllTabPanels()
    {
        currentTab = -1;
        for (int i = 0; i < tabPanels.Length; i++)
        {
            tabStateChangedDelegate?.Invoke(false, i);
            tabPanels[i].Active = false;
        }
        foreach (Button button in tabButtons) button.Interactable = true;
    }
}
