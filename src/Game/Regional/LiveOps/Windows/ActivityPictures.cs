using Orvane.Game.Startup.Files;

namespace Orvane.Game.Regional.LiveOps.Windows;

/// <summary>The pictures of the regional activities. They come when they are asked for.</summary>
public static class ActivityPictures
{
    public static void Load(string name, Action<Sprite?> take) => AddressablesManager.Instance.LoadAsset(AddressOf(name), take);

    /// <summary>Small ones are there at once.</summary>
    public static SpriteDesign? Find(string name) => SpriteManager.GetSpriteByKey(AddressOf(name));

    /// <param name="name">Of the picture that should now be behind the panel; empty for none.</param>
    public static void FollowMainBackGroundSprite(this MenuPanel panel, Func<string> name) => panel.Follow(name, wanted =>
    {
        if (wanted.Length == 0) return;
        Load(wanted, picture =>
        {
            // When it arrives, the player may have gone on to another page.
            if (panel.Exists() && name() == wanted) panel.mainBackground!.Get<Image>()!.Sprite = picture;
        });
    });

    private static string AddressOf(string name) => $"Assets/Resources_AA/ChinaResources/UI/{name}.png";
}
