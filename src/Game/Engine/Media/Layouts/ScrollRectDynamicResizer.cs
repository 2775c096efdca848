namespace Orvane.Game.Engine.Media.Layouts;

/// <summary>Gives a scroll area its smaller size as long as the content fits, and then the larger one.</summary>
public sealed class ScrollRectDynamicResizer : Component
{
    public Vector2 minSize, maxSize;
    public ScrollArea scrollRect = null!;

    private Vector2 lastContentSize;

    protected override void Update()
    {
        Vector2 content = scrollRect.Content.Box.Size;
        if (content == lastContentSize) return;
        lastContentSize = content;
        LayoutElement layoutElement = scrollRect.Object.GetOrAdd<LayoutElement>();
        for (int axis = 0; axis < 2; axis++)
            if (minSize[axis] > 0 && maxSize[axis] > 0)
                layoutElement.Min = layoutElement.Min.WithElement(axis, content[axis] > minSize[axis] ? maxSize[axis] : minSize[axis]);
    }
}
