namespace Orvane.Game.Home.Crew.Profile;

/// <summary>One value as a bar, with what an improvement and an extra would add to it. Whoever shows it fills it.</summary>
public sealed class AttributeMenuItem : Component
{
    public Text titleText = null!, barText = null!;
    public Image barFrame = null!, currentBar = null!, upgradeBar = null!;
    public SceneObject? upgradePanel;
    public Image? upgradeIcon, extraBar, extraIcon;
    public Text? upgradeText, extraText;
}
