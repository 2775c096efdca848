namespace Orvane.Runtime;

/// <summary>Is as high as its content; only what is longer than a limit scrolls, or than the place there is.</summary>
public sealed class ScrollPane : ScrollArea, IContent
{
    public float Longest { get; set; } = 200;

    int? IContent.Flow => 1;

    Wish IContent.Measure(int axis)
    {
        if (Object.Children.Count == 0) return default;
        Wish wish = Wish.Of(Content, axis);
        return axis == 0 ? wish : new(0, Math.Min(wish.Preferred, Longest));
    }
}
