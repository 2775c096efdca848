namespace Orvane.Game.Home.Crew.Merging;

/// <summary>One of the steps that a crew member reaches through copies of themselves.</summary>
public sealed class CrewMergeTierPanel : Component
{
    public const int MAX_TIERS = 3;

    private static readonly (string Name, int Icon, int LockedIcon, Color Title, Color Ground)[] tiers =
    [
        ("Bronze", 21390, 21401, Of(232, 115, 88), Of(128, 87, 104)),
        ("Silver", 21391, 21402, Of(0, 224, 255), Of(72, 137, 198)),
        ("Gold", 21392, 21403, Of(255, 255, 0), Of(182, 164, 61)),
    ];

    private static readonly Color dark = new(1, 1, 1, 0.3f), depth = Of(2, 66, 128);

    public UIGradientBasic gradient = null!;
    public Image frameOutline = null!;
    public Text titleText = null!, descriptionText = null!;
    public CrewMergeAnimationController animationController = null!;
    public int tier;

    private Image tierIcon => animationController.badgeIcon;
    private Image lockIcon => animationController.lockIcon;

    public void InitializeUI(int newTier, int bonus)
    {
        tier = Math.Min(newTier, MAX_TIERS - 1);
        titleText.Value = tiers[tier].Name.Translate().ToUpperInvariant();
        titleText.Color = tiers[tier].Title;
        descriptionText.Value = bonus < 1 ? "I'm Famous!".Translate() : "+{0} Training Capacity".Translate(bonus);
    }

    /// <summary>Shows whether the tier has been reached.</summary>
    public void SetUIState(bool state)
    {
        Object.SetImageSprite(SpriteManager.GetSpriteByKey(state ? "MergeTierCellUnlock01" : "MergeTierCellLocked"),
            nativeSize: false, ImageMode.Sliced);
        tierIcon.SetPicture(SpriteManager.Instance.GetSpriteById(state ? tiers[tier].Icon : tiers[tier].LockedIcon));
        gradient.Object.Active = state;
        gradient.SetColor(tiers[tier].Ground, depth);
        lockIcon.Object.Active = !state;
        lockIcon.Object.Alpha = 1;
        lockIcon.SetPicture(SpriteManager.GetSpriteByKey("FavouriteLock_On"));
        frameOutline.Color = state ? Color.White : dark;
    }

    public void PlayAnimation()
    {
        SoundManager.Instance.PlaySound("RewardReveal.ogg");
        animationController.Play();
    }

    private static Color Of(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f);
}
