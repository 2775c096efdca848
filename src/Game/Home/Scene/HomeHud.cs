using Orvane.Runtime;

namespace Orvane.Game.Home.Scene;

/// <summary>The buttons around the player's ship.</summary>
public sealed class HomeHud : Component
{
    private SceneObject panels = null!;

    private void Open(string template) => Stage.Templates.Create(template, panels).Get<HomePanel>()!.Show();
}
