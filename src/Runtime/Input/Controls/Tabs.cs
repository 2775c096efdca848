namespace Orvane.Runtime;

/// <summary>
/// Shows one page at a time. The toggles below the object are the tabs, in their order; the children of its child "pages"
/// are what they show, and may have toggles of their own.
/// </summary>
public sealed class Tabs : ToggleGroup
{
    private const string Pages = "pages";

    public Action<int>? Changed { get; set; }

    /// <summary>The number of the page in view, counted from 0.</summary>
    public int Page { get; private set; } = -1;

    public void Open(int page) => Toggles().ElementAt(page).IsOn = true;

    protected internal override void Start()
    {
        if (Chosen == null) Open(0);
    }

    protected internal override bool Holds(SceneObject child) => child.Name != Pages;

    protected override void OnChoice()
    {
        int page = Chosen == null ? Page : Toggles().TakeWhile(toggle => toggle != Chosen).Count();
        if (page == Page) return;
        Page = page;
        if (Object.Children.FirstOrDefault(child => child.Name == Pages) is { } pages)
            for (int i = 0; i < pages.Children.Count; i++) pages.Children[i].Active = i == page;
        Changed?.Invoke(page);
    }

    private IEnumerable<Toggle> Toggles() => Object.GetAllBelow<Toggle>().Where(toggle => toggle.Group == this);
}
