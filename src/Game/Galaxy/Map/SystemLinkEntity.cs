namespace Orvane.Game.Galaxy.Map;

/// <summary>A lane between two stars. It shades into red where it leads in one direction only.</summary>
public sealed class SystemLinkEntity : Component
{
    private static readonly Color flown = ColorHelper.Lime, ahead = ColorHelper.Cyan, noReturn = ColorHelper.Red;

    public Color visitedColour = new(0.176f, 0.29f, 0.376f);
    public OvSystemLink systemLink = null!;

    public Polyline LineRenderer = null!;

    public SystemNodeEntity? Node1 { get; private set; }
    public SystemNodeEntity? Node2 { get; private set; }

    public void SetSystemLink(SystemNodeEntity node1, SystemNodeEntity node2)
    {
        Node1 = node1;
        Node2 = node2;
        Vector2 from = node1.systemNode.Position, to = node2.systemNode.Position;
        LineRenderer.Points = [from, (from + to) / 2, to];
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
