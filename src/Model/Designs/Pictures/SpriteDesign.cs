namespace Orvane.Model.Designs.Pictures;

/// <summary>A picture: a rectangle of an image file.</summary>
[Wire("Sprite")]
public sealed class SpriteDesign : OvObject
{
    [Wire] public int SpriteId { get; set; }
    [Wire] public string SpriteKey { get; set; } = "";
    [Wire] public int ImageFileId { get; set; }
    [Wire] public int X { get; set; } // pixels from the image's top left corner
    [Wire] public int Y { get; set; }
    [Wire] public int Width { get; set; }
    [Wire] public int Height { get; set; }

    /// <summary>
    /// The pixels on each side that keep their size when the picture is stretched. None for most pictures: a third on each side
    /// does for them.
    /// </summary>
    public (int Left, int Bottom, int Right, int Top)? Borders => SpriteKey switch
    {
        "BuildAmmoFrame01" => (Width / 3, 1, Width / 3 + 3, Height - 1),
        "buttonDelete" => (4, 4, 4, 4),
        "galaxy_info_box_extend" => (2 * Width / 3, Height / 3, 10, Height / 3),
        "galaxy_info_box" => (2 * Width / 3, 0, 10, 0),
        "shipUpgradeDisplayFrame" => (9, 12, 7, 6),
        "formWithoutBackButton" or "formWithBackButton" => ((Width - 1) / 2, (Height - 1) / 2, (Width - 1) / 2, (Height - 1) / 2),
        "Starbar_Background" => (8, 54, 8, 24),
        "AIFolderFrame" => (Width / 3, 15, Width / 3, Height - 20),
        "buttonBack" => (4, 4, 4, 3),
        "RoomStatFrameTab01" => (Width / 3, 1, Width / 3, 0),
        "RevengeBattleStarlogBg" => (58, 0, 58, 0),
        "TourBattleStarlogBg" => (0, 24, 0, 24),
        "MergeTierCellLocked" or "MergeTierCellUnlock01" or "MergeTierCellUnlock02" =>
            (9 * Width / 20, 9 * Height / 20, 9 * Width / 20, 9 * Height / 20),
        "BF_PointBar1" => (1, 1, 1, 1),
        "ColumnChartBar" => (Width / 3, 0, Width / 3, 2 * Height / 3),
        _ => null,
    };
}
