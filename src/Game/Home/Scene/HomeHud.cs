namespace Orvane.Game.Home.Scene;

/// <summary>The buttons around the player's ship, and the music there.</summary>
public sealed class HomeHud : Component
{
    private SceneObject panels = null!;
    private AudioSource music = null!, sound = null!;

    protected override void Start()
    {
        music.Clip = Stage.Sounds.Find("MainScene");
        music.Play();
    }

    private void Open(string template)
    {
        Stage.Templates.Create(template, panels).Get<HomePanel>()!.Show();
        sound.Clip = Stage.Sounds.Find("menuOpen.ogg");
        sound.Play();
    }
}
