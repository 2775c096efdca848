using Orvane.Game.Home.Scene.Hud;

namespace Orvane.Game.Galaxy.Display;

/// <summary>What all pieces of the display over the map know and do alike.</summary>
public abstract class MapPart : HomePart
{
    protected static GalaxySceneController Map => GalaxySceneController.Instance!;
    protected static GalaxySceneView View => GalaxySceneView.Instance!;
}
