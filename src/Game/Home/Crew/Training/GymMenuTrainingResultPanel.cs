namespace Orvane.Game.Home.Crew.Training;

/// <summary>What a training adds to one value.</summary>
public sealed class GymMenuTrainingResultPanel : Component
{
    public Image icon = null!;
    public Text text = null!, bonusText = null!;
    public bool isPercentage = true;

    /// <summary>Stamina and experience count in points.</summary>
    public string Unit => isPercentage ? "%".Translate() : "";

    public void SetValueText(int value) => text.Value = $"{value.ToWholeString()}{Unit}";
    public void SetBonusText(int value) => bonusText.Value = $"+{value.ToWholeString()}{Unit}";
}
