namespace Orvane.Game.Entities.Rooms;

/// <summary>Two circles around a weapon: it reaches as far as the one, and nothing within the other.</summary>
public partial class RoomEntity
{
    /// <summary>The circle of the template has a radius of 5, a cell is 25 wide, and ranges are in hundredths.</summary>
    private const float RangeScale = 20 / 100f;

    private SceneObject? maxRangeMarker, minRangeMarker;

    public void ToggleRangeMarker() => ToggleRangeMarker(maxRangeMarker is not { Active: true });

    public void ToggleRangeMarker(bool active)
    {
        if (Object is not { } picture || shipEntity?.templateLayer is not { } layer || !layer.Exists()) return;
        if (!maxRangeMarker.Exists()) maxRangeMarker = picture.Stage.Templates.Create("CircleAreaEffect", layer);
        if (!minRangeMarker.Exists())
        {
            minRangeMarker = picture.Stage.Templates.Create("CircleAreaEffect", layer);
            minRangeMarker.Get<CircleTarget>()!.SetColor(new(1, 0, 0));
        }
        Show(maxRangeMarker, RoomDesign?.Range ?? 0);
        Show(minRangeMarker, RoomDesign?.MinRange ?? 0);

        void Show(SceneObject marker, float range)
        {
            marker.Active = active;
            if (active) (marker.Box.Scale, marker.Box.WorldPosition) = (new(range * RangeScale), picture.Box.WorldPosition);
        }
    }
}
