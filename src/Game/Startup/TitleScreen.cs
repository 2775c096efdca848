using System.Collections;

namespace Orvane.Game.Startup;

/// <summary>The first thing a player sees. Moves on to the home scene when that has been read.</summary>
public sealed class TitleScreen : Component
{
    private const float ShortestSeconds = 1;
    private Image progress = null!;

    protected override void Start() => Run(MoveOn());

    private IEnumerator MoveOn()
    {
        SceneLoad home = Stage.Scenes.Preload("MainScene");
        for (float shown = 0; shown < ShortestSeconds || !home.IsRead; shown += Stage.Clock.RealDelta)
        {
            progress.FillAmount = Math.Min(shown / ShortestSeconds, home.Progress);
            yield return null;
        }
        home.Allow();
    }
}
