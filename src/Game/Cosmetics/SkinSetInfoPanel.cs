using Orvane.Game.Net.Account;

namespace Orvane.Game.Cosmetics;

/// <summary>A set of skins, and whether the player has it.</summary>
public sealed class SkinSetInfoPanel : Component
{
    public Image icon = null!;
    public Text nameText = null!;

    private SkinSet? shown;

    public void InitializeSkinSetInfo(SkinSet skinSet)
    {
        shown = skinSet;
        icon.SetPicture(skinSet.Sprite);
        (string colour, string state) = UserManager.Instance.user.HasUnlockedSkin(skinSet.SkinSetId) ? ("lime", "已解锁") : ("red", "Locked");
        nameText.Value = $"{skinSet.SkinSetName} (<color={colour}>{state.Translate()}</color>)";
    }

    public void ShowInfo()
    {
        SoundManager.Click();
        if (shown != null) AlertController.ShowAlert(shown.SkinSetName ?? "", shown.SkinSetDescription ?? "", sprite: shown.Sprite);
    }
}
