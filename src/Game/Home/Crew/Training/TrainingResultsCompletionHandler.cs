namespace Orvane.Game.Home.Crew.Training;

/// <summary>Hears what a training has made of a crew member. All of its owners have to be there still.</summary>
public sealed class TrainingResultsCompletionHandler : CompletionHandler
{
    private Action<OvCharacter?, bool, CompletionHandler?, OvServerMessage?>? completionAction;

    public TrainingResultsCompletionHandler(SceneObject? owner,
        Action<OvCharacter?, bool, CompletionHandler?, OvServerMessage?>? completionAction)
        : base(owner, null) => this.completionAction = completionAction;

    public TrainingResultsCompletionHandler(List<SceneObject?> owners,
        Action<OvCharacter?, bool, CompletionHandler?, OvServerMessage?>? completionAction)
        : base(owners) => this.completionAction = completionAction;

    public static implicit operator Action<Outcome<OvCharacter>>?(TrainingResultsCompletionHandler? handler) =>
        handler == null ? null : trained => handler.Invoke(trained.Value, false, null, trained.Error);

    public void Invoke(OvCharacter? trainedOvCharacter, bool xpOverride, CompletionHandler? endAction, OvServerMessage? error) =>
        Deliver(completionAction, action => action(trainedOvCharacter, xpOverride, endAction, error));

    public override void Invalidate()
    {
        base.Invalidate();
        completionAction = null;
    }
}
