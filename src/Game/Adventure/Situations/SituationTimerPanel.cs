namespace Orvane.Game.Adventure.Situations;

/// <summary>A button for each situation that holds now. One that saves up spare minutes, and what comes after it, is shown elsewhere.</summary>
public sealed class SituationTimerPanel : Component
{
    private const float FadeSeconds = 0.5f;

    public Template situationTimerTemplate = null!;

    private readonly Dictionary<int, SituationTimerButton> situationTimers = [];

    private static IEnumerable<Situation> Shown => SituationManager.Instance.GetActiveSituations().TakeWhile(static situation => situation.SituationDesign?.ChangeType != ChangeType.AddSpeedCharge);

    public void InitializeSituationTimers()
    {
        UpdateSituationTimers();
        SharedManager.Instance.DoFadePanel(Object, 1, FadeSeconds);
    }

    public void UpdateSituationTimers()
    {
        Situation[] shown = [.. Shown];
        foreach ((int id, SituationTimerButton button) in situationTimers.ToArray())
        {
            if (button.Exists() && Array.Exists(shown, situation => situation.SituationId == id)) continue;
            if (button.Exists()) button.Object.Destroy();
            situationTimers.Remove(id);
        }
        foreach (Situation situation in shown)
        {
            if (!situationTimers.TryGetValue(situation.SituationId, out SituationTimerButton? button))
                situationTimers[situation.SituationId] = button = situationTimerTemplate.Create<SituationTimerButton>(Object);
            button.SetSituationTimer(situation);
        }
    }

    protected override void OnEnable()
    {
        SituationManager.situationUpdatedDelegate += UpdateSituationTimers;
        InitializeSituationTimers();
    }

    protected override void OnDisable() => SituationManager.situationUpdatedDelegate -= UpdateSituationTimers;
}
