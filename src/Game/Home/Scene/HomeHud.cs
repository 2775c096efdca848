namespace Orvane.Game.Home.Scene;

/// <summary>The buttons around the player's ship, and the music there.</summary>
public sealed class HomeHud : Component
{
    private SceneObject panels = null!;

    protected override void Start() => SoundManager.Instance.PlayMusic("MainScene", 0.6f);

    private void Open(string template)
    {
        Stage.Templates.Create(template, panels).Get<HomePanel>()!.Show();
        SoundManager.Instance.PlaySound("menuOpen.ogg");
    }
}
