namespace Orvane.Game.Cosmetics;

/// <summary>A set of skins, and whether the player has it.</summary>
public sealed class SkinSetInfoPanel : Component
{
    public Image icon = null!;
    public Text nameText = null!;

    private SkinSet? shown;

    private bool IsUnlocked => shown != null && My.User.HasUnlockedSkin(shown.SkinSetId);

    public void InitializeSkinSetInfo(SkinSet skinSet) => shown = skinSet;

    public void ShowInfo()
    {
        if (shown != null) AlertController.ShowAlert(new(shown.SkinSetName ?? "", shown.SkinSetDescription ?? "", Sprite: shown.Sprite));
    }

    /// <summary>The set may be bought while it is shown.</summary>
    protected override void Start() => Follow(() => (shown, IsUnlocked), now =>
    {
        icon.SetPicture(now.shown?.Sprite);
        (string color, string state) = now.IsUnlocked ? ("lime", "已解锁") : ("red", "Locked");
        nameText.Value = $"{now.shown?.SkinSetName} (<color={color}>{state.Translate()}</color>)";
    });
}
