namespace Orvane.Game.Ai;

public sealed partial class AIManager
{
    public void LoadConditionTypes(Action<Outcome>? handler) => conditions.Load(handler);
    public void DownloadConditionTypes(Action<Outcome>? handler) => conditions.Download(handler);
    public void LoadActionTypes(Action<Outcome>? handler) => actions.Load(handler);
    public void DownloadActionTypes(Action<Outcome>? handler) => actions.Download(handler);
}
