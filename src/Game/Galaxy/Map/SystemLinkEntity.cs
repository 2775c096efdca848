namespace Orvane.Game.Galaxy.Map;

/// <summary>A lane between two stars. Where it leads in one direction only it shades into red, and arrows say which way.</summary>
public sealed class SystemLinkEntity : Component
{
    private static readonly Color flown = ColorHelper.Lime, ahead = ColorHelper.Cyan, noReturn = ColorHelper.Red;

    private const float ArrowLength = 20, ArrowBreadth = 12, BesideStar = 80;

    public Color visitedColour = new(0.176f, 0.29f, 0.376f);
    public OvSystemLink systemLink = null!;

    public Polyline LineRenderer = null!;

    /// <summary>One beside each of both stars.</summary>
    public Polyline[] arrows = [];

    public SystemNodeEntity? Node1 { get; private set; }
    public SystemNodeEntity? Node2 { get; private set; }

    public void SetSystemLink(SystemNodeEntity node1, SystemNodeEntity node2)
    {
        Node1 = node1;
        Node2 = node2;
        Vector2 from = node1.systemNode.Position, to = node2.systemNode.Position;
        LineRenderer.Points = [from, (from + to) / 2, to];
        Vector2 way = Vector2.Normalize(to - from), aside = new Vector2(-way.Y, way.X) * ArrowBreadth;
        Vector2[] tips = [from + way * BesideStar, to - way * BesideStar];
        for (int i = 0; i < arrows.Length; i++)
        {
            Vector2 back = tips[i] - way * ArrowLength;
            arrows[i].Points = [back + aside, tips[i], back - aside];
            arrows[i].Object.Active = !systemLink.IsTwoWay;
        }
        SetDefaultColor();
    }

    public void SetDefaultColor()
    {
        LineRenderer.Color = visitedColour;
        LineRenderer.EndColor = systemLink.IsTwoWay ? visitedColour : noReturn;
    }
    public void SetColor(Color newColor)
    {
        LineRenderer.Color = newColor;
        LineRenderer.EndColor = newColor;
    }
    public void SetCurrentTravelColor() => SetColor(flown);
    public void SetFutureTravelColor() => SetColor(ahead);
}
