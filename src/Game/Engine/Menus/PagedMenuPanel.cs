namespace Orvane.Game.Engine.Menus;

/// <summary>A menu of pages with a dot for each.</summary>
public abstract partial class PagedMenuPanel : MenuPanel
{
    private static readonly PerRun<Dictionary<int, OvInfoItem>> infoItems = new(() => []);

    /// <summary>Holds the page dots.</summary>
    public SceneObject? circleButtonsPanel;

    public Template? pageButtonTemplate;
    public List<SceneObject> circleButtons = [];

    /// <summary>The last page that the player has seen.</summary>
    protected int lastSeenItemIndex = -1;

    protected SpriteDesign? activeCircleSprite, inactiveCircleSprite;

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
    public virtual void CheckAndUpdateButtonStates()
    {
        foreach (SceneObject dot in circleButtons)
        {
            SpriteDesign? sprite = dot.Get<PageButton>()?.pageIndex == CurrentItemIndex ? activeCircleSprite : inactiveCircleSprite;
            dot.SetImageSprite(sprite);
            // The dot under the pointer is mostly the one that was just pressed.
            if (dot.Get<Button>() is { } button) SharedManager.Instance.SetImageSpriteStates(button, null, null, sprite);
        }
    }

    public abstract void SetTitleText();

    public static int GetHighestIndex() => infoItemsDictionary.Count == 0 ? -1 : infoItemsDictionary.Keys.Max();

    protected override void Awake()
    {
        base.Awake();
        activeCircleSprite = SpriteManager.GetSpriteByKey("CircleFull_8x8");
        inactiveCircleSprite = SpriteManager.GetSpriteByKey("CircleEmpty_8x8");
    }
}
