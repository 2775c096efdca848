namespace Orvane.Game.Home.Scene;

public partial class MainSceneController
{
    /// <summary>What lies flat over the ship.</summary>
    public SceneObject[] zoomCanvas =>
        [.. Object.GetAllBelow<Canvas>().Select(static canvas => canvas.Object).Where(static item => item.Tag == "ZoomCanvas")];
}
