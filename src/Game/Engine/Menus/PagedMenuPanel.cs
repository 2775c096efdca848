namespace Orvane.Game.Engine.Menus;

/// <summary>A menu of pages with a dot for each.</summary>
public abstract class PagedMenuPanel : MenuPanel
{
    private static readonly PerRun<Dictionary<int, OvInfoItem>> infoItems = new(() => []);

    /// <summary>Holds the page dots.</summary>
    public SceneObject? circleButtonsPanel;

    public Template? pageButtonTemplate;
    public List<SceneObject> circleButtons = [];

    /// <summary>The last page that the player has seen.</summary>
    protected int lastSeenItemIndex = -1;

    private int _currentItemIndex;

    /// <summary>The pages by their number, shared by all paged menus.</summary>
    public static Dictionary<int, OvInfoItem> infoItemsDictionary => infoItems.Value;

    public virtual int CurrentItemIndex
    {
        get => _currentItemIndex;
        set
        {
            _currentItemIndex = value;
            if (value > lastSeenItemIndex && value <= GetHighestIndex()) lastSeenItemIndex = value;
        }
    }

    /// <summary>Lights the dot of the current page.</summary>
    public virtual void CheckAndUpdateButtonStates() => Pending.Note();

    public abstract void SetTitleText();

    public static int GetLowestIndex() => infoItemsDictionary.Count == 0 ? -1 : infoItemsDictionary.Keys.Min();

    public static int GetHighestIndex() => infoItemsDictionary.Count == 0 ? -1 : infoItemsDictionary.Keys.Max();
}
