using System.Collections;

namespace Orvane.Game.Adventure.Situations;

/// <summary>A situation's sign, with the time that it still lasts. A press opens its card, another one closes it.</summary>
public sealed class SituationTimerButton : Component
{
    public Image icon = null!;
    public Text timerText = null!;
    public Template infoTemplate = null!;

    private Routine? updateRoutine;

    public Situation? situation { get; private set; }

    public void SetSituationTimer(Situation shown)
    {
        situation = shown;
        icon.SetPicture(shown.SituationDesign?.IconSprite);
        updateRoutine?.Stop();
        updateRoutine = Run(CountDown(shown));
    }

    public void ShowInfoButtonClicked()
    {
        SituationInfoPanel? before = Stage.Find<SituationInfoPanel>();
        if (before?.situation.SituationDesignId != situation?.SituationDesignId) ShowInfoPanel();
        before?.Object.Destroy();
    }

    public void ShowInfoPanel()
    {
        if (situation != null) infoTemplate.Create<SituationInfoPanel>(timerText.Object).DisplaySituationInfo(situation);
    }

    private IEnumerator CountDown(Situation shown)
    {
        while ((shown.EndDate - My.Now).TotalSeconds is > 0 and var left)
        {
            timerText.Value = SharedManager.Instance.ConvertTimeToString((int)Math.Min(int.MaxValue, left), TimeFormat.Single);
            yield return Yielders.Get(1);
        }
    }
}
