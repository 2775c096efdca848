using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Startup.Files;
using Orvane.Game.Store.Shop.Ships;

namespace Orvane.Game.Store.Shop;

/// <summary>Sells hulls; with a blueprint, only those that need it.</summary>
public sealed class ShipShopMenuPanel : MenuPanel<ItemDesign?>
{
    public ShipShopPage page = null!;

    protected override ItemDesign? Usual => null;

    /// <summary>Shows the hulls that can be had, once their pictures are there.</summary>
    public static void OpenWithPictures() => WithPictures(static () => ShipShopMenuPanel.Open());

    public static void WithPictures(Action show) =>
        AlertController.StartAssetDownload(FilesOfShips(), endAction: _ => show(), showBlackOverlay: true);

    public override void ShowMenu()
    {
        base.ShowMenu();
        page.UpdateShipsSubMenu(Subject);
        page.ShowWhole();
    }

    private static HashSet<int> FilesOfShips()
    {
        HashSet<int> files = [];
        ShipManager ships = ShipManager.Instance;
        int level = My.ShipLevel;
        foreach (ShipDesign unlocked in My.User.UnlockedShipDesigns) AssetDownloadHelper.ExtractFileIds(files, unlocked);
        foreach (ShipDesign design in ships.GetShipDesignList())
        {
            if (design.ShipDesignId != My.Ship.ShipDesignId && (design.ShipLevel == level || design.ShipLevel == level + 1))
                AssetDownloadHelper.ExtractFileIds(files, design);
            if (design.MiniShipSprite is { IsDrawn: false, ImageFileId: var picture }) files.Add(picture);
        }
        if (ships.GetUpgradeShipDesignFromShipDesignId(My.Ship.ShipDesignId) is { } next) AssetDownloadHelper.ExtractFileIds(files, next);
        return files;
    }
}
