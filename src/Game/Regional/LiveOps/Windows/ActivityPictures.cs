using Orvane.Game.Startup.Files;

namespace Orvane.Game.Regional.LiveOps.Windows;

/// <summary>The pictures behind the regional activities.</summary>
public static class ActivityBackgrounds
{
    private const string Pictures = "Assets/Resources_AA/ChinaResources/UI/";

    /// <param name="name">Of the picture that the panel should have now, within the regional ones; empty for none.</param>
    public static void FollowMainBackGroundSprite(this MenuPanel panel, Func<string> name) => panel.Follow(name, wanted =>
    {
        if (wanted.Length == 0) return;
        AddressablesManager.Instance.LoadAsset<Sprite>($"{Pictures}{wanted}.png", picture =>
        {
            // When it arrives, the player may have gone on to another page.
            if (panel.Exists() && name() == wanted) panel.mainBackground!.Get<Image>()!.Sprite = picture;
        });
    });
}
