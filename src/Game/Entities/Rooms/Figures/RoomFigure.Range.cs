using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Entities.Rooms.Figures;

/// <summary>Two circles around a weapon: it reaches as far as the one, and nothing within the other.</summary>
public sealed partial class RoomFigure
{
    /// <summary>The circle of the template has a radius of 5, a cell is 25 wide, and ranges are in hundredths.</summary>
    private const float RangeScale = 20 / 100f;

    private SceneObject? maxRangeMarker, minRangeMarker;

    public void ToggleRangeMarker() => ToggleRangeMarker(maxRangeMarker is not { Active: true });

    public void ToggleRangeMarker(bool active)
    {
        if (RoomEntity.shipEntity?.Figure?.templateLayer is not { } layer || !layer.Exists()) return;
        if (!maxRangeMarker.Exists()) maxRangeMarker = Stage.Templates.Create("CircleAreaEffect", layer);
        if (!minRangeMarker.Exists())
        {
            minRangeMarker = Stage.Templates.Create("CircleAreaEffect", layer);
            minRangeMarker.Get<CircleTarget>()!.SetColor(ColorHelper.Red);
        }
        Show(maxRangeMarker, Design?.Range ?? 0);
        Show(minRangeMarker, Design?.MinRange ?? 0);

        void Show(SceneObject marker, float range)
        {
            marker.Active = active;
            if (!active) return;
            marker.Box.Scale = new(range * RangeScale);
            marker.Box.WorldPosition = Box.WorldPosition;
        }
    }
}
