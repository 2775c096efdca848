namespace Orvane.Game.Home.Crew.Profile;

/// <summary>One value as a bar, with what an improvement and an extra would add to it. Whoever shows it fills it.</summary>
public sealed class AttributeMenuItem : Component
{
    public Text titleText = null!, barText = null!;
    public Image barFrame = null!, currentBar = null!, upgradeBar = null!;
    public SceneObject? upgradePanel;
    public Image? upgradeIcon;
    public Text? upgradeText;

    private static readonly Color better = new(0, 1, 0), worse = new(1, 0, 0);

    /// <summary>Writes how much an improvement adds, or takes.</summary>
    public void TellChange(string change, bool isBetter)
    {
        upgradeBar.SetImageSprite(SpriteManager.GetSpriteByKey(isBetter ? "upgradeBar" : "statusBarHP"), nativeSize: false,
            ImageMode.Sliced, isBar: true);
        upgradeIcon?.SetPicture(SpriteManager.GetSpriteByKey(isBetter ? "characterLevelUpSign" : "LevelDown_icon"));
        if (upgradeText != null)
        {
            upgradeText.Value = change;
            upgradeText.Color = isBetter ? better : worse;
        }
    }
}
