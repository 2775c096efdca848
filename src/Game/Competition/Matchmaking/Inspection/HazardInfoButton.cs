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

    /// <summary>A press elsewhere closes it: it covers a part of the ships.</summary>
    protected override void Update()
    {
        if (!infoPanel.Active || !Stage.Pointer.WasPressed()) return;
        if (Stage.DrawList.Pick(Stage.Pointer.Pixel)?.GetAbove<HazardInfoButton>() != this) infoPanel.Active = false;
    }

    private void ToggleHazardInfo()
    {
        // The second half of a double click would undo the first.
        Stage.Pointer.SpendClick();
        if (infoPanel.Active) HideHazardInfo();
        else ShowHazardInfo();
    }
}
