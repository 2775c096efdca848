using System.Collections;

namespace Orvane.Game.Visuals.Widgets.Sizes;

public enum AdaptiveType
{
    Width = 0,
    Height = 1,
}

/// <summary>Gives a picture its size once, by the width or the height of what it stands in.</summary>
public sealed class ChinaImgAdaptive : Component
{
    /// <summary>Left free above and below.</summary>
    public Insets padding;

    /// <summary>Null for the object around it.</summary>
    public SceneObject? parentTrans;

    public AdaptiveType aType = AdaptiveType.Height;

    /// <summary>By the width, the height for each unit of it, and the other way round.</summary>
    public float adaptiveScale = 1;

    protected override void Start() => Run(Adapt());

    private IEnumerator Adapt()
    {
        yield return Wait.Drawn;
        Vector2 room = (parentTrans ?? Object.Parent!).Box.Size;
        float height = room.Y - padding.Top - padding.Bottom;
        Box.Extent = aType == AdaptiveType.Width ? new(room.X, room.X * adaptiveScale) : new(height * adaptiveScale, height);
        if (aType == AdaptiveType.Height) Box.WorldPosition += new Vector2(0, padding.Bottom);
    }
}
