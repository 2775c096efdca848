namespace Orvane.Game.Home.Crew.Profile;

/// <summary>A crew member with all values in one row. Whoever makes it fills it.</summary>
public sealed class CrewMiniProfilePanel : Component
{
    public Image portraitFrame = null!, portrait = null!;
    public Text nameText = null!, levelText = null!, abilityText = null!, hpText = null!, atkText = null!, rprText = null!;
    public Text ablText = null!, staText = null!, pltText = null!, sciText = null!, engText = null!, wpnText = null!, spdText = null!;
}
