namespace Orvane.Game.Galaxy.Map;

/// <summary>A star system on the map, with the ships and markers gathered around it.</summary>
public sealed class SystemNodeEntity : Component
{
    public void UnattachObject(GalaxySystemIndicator attachingObject) => Pending.Note();
}
