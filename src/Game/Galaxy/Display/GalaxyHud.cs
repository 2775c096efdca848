namespace Orvane.Game.Galaxy.Display;

/// <summary>Tells the map's menus when the player comes and goes. What they run on it ends by itself.</summary>
public sealed class GalaxyHud : Component
{
    protected override void OnEnable() => GalaxySceneView.Instance?.Shown(this);
    protected override void OnDisable() => GalaxySceneView.Instance?.Hidden();
}
