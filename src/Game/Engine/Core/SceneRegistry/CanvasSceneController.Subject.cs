namespace Orvane.Game.Engine.Core.SceneRegistry;

/// <summary>A scene about something, which it knows from its first moment on: <c>CrateRewardSceneController.Enter(crate)</c>.</summary>
public abstract class CanvasSceneController<T, TSubject> : CanvasSceneController<T>, IAbout<TSubject>, IHasSample
    where T : CanvasSceneController<T, TSubject>
{
    public TSubject Subject { get; private set; } = default!;

    /// <summary>What pictures and tests show it with, out of what the player at hand owns.</summary>
    protected abstract TSubject Sample { get; }

    public void Take(TSubject subject) => Subject = subject;

    public void TakeSample() => Take(Sample);
}
