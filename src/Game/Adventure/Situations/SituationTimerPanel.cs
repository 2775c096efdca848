namespace Orvane.Game.Adventure.Situations;

/// <summary>
/// A button for each situation that holds now. One that saves up spare minutes, and what comes after it, is shown elsewhere.
/// </summary>
public sealed class SituationTimerPanel : Component
{
    private const float FadeSeconds = 0.5f;

    public Template situationTimerTemplate = null!;

    protected override void Start()
    {
        Follow(static () => SituationManager.Instance.GetActiveSituations(),
            active => situationTimerTemplate.Fill(Object,
                active.TakeWhile(static situation => situation.SituationDesign?.ChangeType != ChangeType.AddSpeedCharge),
                static (SituationTimerButton button, Situation situation) => button.SetSituationTimer(situation)), 1);
        SharedManager.Instance.DoFadePanel(Object, 1, FadeSeconds);
    }
}
