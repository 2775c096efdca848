namespace Orvane.Game.SeasonPass;

/// <summary>One thing that a crew member can do.</summary>
public sealed class BPInfoCrewStats : Component
{
    public Image icon = null!;
    public Text text = null!;
}
