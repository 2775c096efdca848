namespace Orvane.Game.Adventure.Missions;

/// <summary>The sign of something on the map.</summary>
public sealed class MissionMarkerUI : Component
{
    public Image icon = null!;

    public void UpdateUI(OvSystemMarker marker) => icon.SetPicture(marker.IconSprite);
}
