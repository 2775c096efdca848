namespace Orvane.Game.Engine.Media.States;

/// <summary>All that makes up one look of a piece of a screen.</summary>
public sealed class UIStateElements
{
    /// <summary>The order in which the elements are applied: what a later one sets counts.</summary>
    private static readonly Type[] order =
    [
        typeof(NicerOutlineElement), typeof(GraphicElement), typeof(ImageElement), typeof(GradientElement), typeof(ButtonStateElement),
        typeof(LayoutElement), typeof(ActiveElement), typeof(FlippableElement), typeof(MultiUIStateElement), typeof(DynamicLayoutElement),
        typeof(TextElement),
    ];

    public List<IElement> Elements { get; private set; } = [];

    public void UpdateUI()
    {
        foreach (IElement element in Elements.OrderBy(element => Array.IndexOf(order, element.GetType()))) element.UpdateUI();
    }

    /// <summary>Takes over what the object and all below it look like now. Kinds that it lacks stay as they were.</summary>
    public void LoadDefaultState(SceneObject target)
    {
        UpdateElementRef(target.GetAllBelow<Text>().Select(text => new NicerOutlineElement(text)));
        UpdateElementRef(target.GetAllBelow<Drawable>().Select(graphic => new GraphicElement(graphic)));
        UpdateElementRef(target.GetAllBelow<Image>().Select(image => new ImageElement(image)));
        UpdateElementRef(target.GetAllBelow<UIGradientBasic>().Select(gradient => new GradientElement(gradient)));
        UpdateElementRef(target.GetAllBelow<Button>().Select(button => new ButtonStateElement(button)));
        UpdateElementRef(target.GetAllBelow<Runtime.LayoutElement>().Select(layout => new LayoutElement(layout)));
        UpdateElementRef(ObjectsFrom(target).Select(item => new ActiveElement(item)));
        UpdateElementRef(target.GetAllBelow<Image>().Select(image => new FlippableElement(image)));
        UpdateElementRef(target.GetAllBelow<Text>().Select(text => new TextElement(text)));
    }

    private void UpdateElementRef<T>(IEnumerable<T> found) where T : IElement
    {
        IElement[] elements = [.. found.Cast<IElement>()];
        if (elements.Length > 0) Elements = [.. Elements.Where(element => element is not T), .. elements];
    }

    private static IEnumerable<SceneObject> ObjectsFrom(SceneObject item) => [item, .. item.Children.SelectMany(ObjectsFrom)];
}
