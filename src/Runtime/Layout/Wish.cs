namespace Orvane.Runtime;

/// <summary>
/// How long something would like to be along one axis: never below the minimum, the preferred length when there is room
/// for all, and a share of what is then left.
/// </summary>
public readonly record struct Wish(float Min, float Preferred, float Flexible = 0)
{
    /// <summary>A length that is asked for counts before the content's, and a layout element before both.</summary>
    internal static Wish Of(SceneObject item, int axis)
    {
        float given = item.Box.Given(axis) ?? 0;
        Wish wish = IsByContent(item, axis) ? OfContent(item, axis) : new(given, given);
        return item.Get<LayoutElement>()?.Change(wish, axis) ?? wish;
    }

    /// <summary>Whether the content of an object decides how long it is.</summary>
    internal static bool IsByContent(SceneObject item, int axis)
    {
        if (!item.MayHave<IContent>()) return false;
        bool isGiven = item.Box.Given(axis) != null;
        if (isGiven && !item.Box.Fits) return false;
        for (int i = 0; i < item.Components.Count; i++)
            if (item.Components[i] is IContent content && (!isGiven || content.Flow == axis)) return true;
        return false;
    }

    private static Wish OfContent(SceneObject item, int axis)
    {
        Wish widest = default;
        for (int i = 0; i < item.Components.Count; i++)
        {
            if (item.Components[i] is not IContent content) continue;
            Wish wish = content.Measure(axis);
            widest = new(Math.Max(widest.Min, wish.Min), Math.Max(widest.Preferred, wish.Preferred));
        }
        return widest;
    }
}
