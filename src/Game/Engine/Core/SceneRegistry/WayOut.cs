namespace Orvane.Game.Engine.Core.SceneRegistry;

/// <summary>
/// The way out of a scene. Only the first call counts, but a start
/// of the whole game is never refused: the way may have led nowhere.
/// </summary>
public sealed class WayOut
{
    public bool IsTaken { get; private set; }

    public bool Take(string scene)
    {
        if (IsTaken && scene != nameof(GameSceneName.LoadingScene)) return false;
        IsTaken = true;
        return true;
    }
}
