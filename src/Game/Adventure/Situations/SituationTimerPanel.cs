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
        Follow(static () => SituationManager.Instance.GetActiveSituations(), Show, 1);
        SharedManager.Instance.DoFadePanel(Object, 1, FadeSeconds);
    }

    /// <summary>Buttons serve again by their place, so an open card goes to the one that its situation has now.</summary>
    private void Show(IReadOnlyList<Situation> active)
    {
        SituationInfoPanel? card = Object.GetBelow<SituationInfoPanel>();
        List<SituationTimerButton> buttons = situationTimerTemplate.Fill(Object,
            active.TakeWhile(static situation => situation.SituationDesign?.ChangeType != ChangeType.AddSpeedCharge),
            static (SituationTimerButton button, Situation situation) => button.SetSituationTimer(situation));
        if (card == null) return;
        buttons.Find(button => button.situation?.SituationId == card.situation.SituationId)?.ShowInfoPanel();
        card.Object.Destroy();
    }
}
