namespace Orvane.Game.Home.Scene;

/// <summary>The buttons around the player's ship, and the music there.</summary>
public sealed class HomeHud : Component
{
    private SceneObject panels = null!;

    protected override void Start()
    {
        SoundManager.Instance.PlayMusic("MainScene", 0.6f);
        // From here on the keys have somebody to go to.
        _ = OvsInputManager.Instance;
    }

    private void Open(string template) => MenuPanelController.OpenMenuPanel(template, panels);
}
