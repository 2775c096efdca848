using System.Collections;

namespace Orvane.Game.Adventure.Situations;

/// <summary>What a situation is about. It goes with the situation.</summary>
public sealed class SituationInfoPanel : Component
{
    private const int NoLimit = 1000;

    public Text nameText = null!, descriptionText = null!, expiryText = null!;

    private Routine? updateRoutine;

    public Situation situation { get; private set; } = new();

    public void DisplaySituationInfo(Situation shown)
    {
        situation = shown;
        nameText.Value = shown.SituationDesign?.SituationName ?? "";
        Follow(() => shown.RemainingCount, remaining =>
        {
            descriptionText.Value = shown.SituationDesign?.SituationDescription ?? "";
            if (shown.SituationDesign?.DailyOccurrenceLimit is > 0 and < NoLimit and var limit)
                descriptionText.Value += $"\n\n<color=yellow>{"Events remaining".Translate()}:</color>\n{remaining}/{limit}";
        });
        updateRoutine?.Stop();
        updateRoutine = Run(CountDown());
    }

    public void CloseInfoPanel() => Object.Destroy();

    private IEnumerator CountDown()
    {
        while ((situation.EndDate - My.Now).TotalSeconds is > 0 and var left)
        {
            expiryText.Value = $"<color=yellow>{"Expires in:".Translate()}</color>\n"
                + $"{SharedManager.Instance.ConvertTimeToString((int)Math.Min(int.MaxValue, left))}";
            yield return Yielders.Get(1);
        }
        Object.Destroy();
    }
}
