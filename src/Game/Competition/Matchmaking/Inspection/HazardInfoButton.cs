namespace Orvane.Game.Competition.Matchmaking.Inspection;

/// <summary>Tells what is dangerous about the place of a battle.</summary>
public sealed class HazardInfoButton : Component
{
    public Image icon = null!;
    public SceneObject infoPanel = null!;
    public Text infoTitle = null!, infoText = null!;

    private OvBackground? background;

    public void SetHazardBackground(OvBackground newBackground)
    {
        background = newBackground;
        icon.SetPicture(newBackground.HazardIconSprite);
        infoPanel.Active = false;
    }

    public void ShowHazardInfo()
    {
        SoundManager.Click();
        UpdateHazardDescription();
        infoPanel.Active = true;
    }

    public void HideHazardInfo()
    {
        SoundManager.Click();
        infoPanel.Active = false;
    }

    public void UpdateHazardDescription()
    {
        infoTitle.Value = background?.HazardTitle ?? "";
        infoText.Value = background?.HazardDescription ?? "";
    }

    private void ToggleHazardInfo()
    {
        if (infoPanel.Active) HideHazardInfo();
        else ShowHazardInfo();
    }
}
