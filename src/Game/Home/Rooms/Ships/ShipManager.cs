namespace Orvane.Game.Home.Rooms.Ships;

/// <summary>All hulls, and the ship that the player owns.</summary>
public sealed partial class ShipManager : DesignManager<ShipManager>
{
    private static readonly PerRun<bool> logsExteriorSprites = new();
    private readonly Dictionary<int, ShipDesign> shipDesignDict = [];

    /// <summary>The player's own ship; none until it is downloaded. In the regional league it is the league's.</summary>
    public OvMainShip? playerOvShip;

    /// <summary>Logs what becomes of the pictures of hulls.</summary>
    public static bool Debug_ExteriorSpriteNull { get => logsExteriorSprites.Value; set => logsExteriorSprites.Value = value; }

    /// <summary>The same ship, for code that runs only once the player has one.</summary>
    public OvMainShip PlayerShip => playerOvShip!;

    /// <summary>The ship of an adventure, while one runs.</summary>
    public OvShip? TestPlayerShip { get; set; }

    public int HighestLevelForShipDesigns => Highest(design => design.ShipLevel);

    public void ResetPlayerShip(OvMainShip? ship) => playerOvShip = ship;

    public List<ShipDesign> GetShipDesignList() => [.. shipDesignDict.Values];
    public ShipDesign? GetShipDesignById(int shipDesignId) => shipDesignDict.GetValueOrDefault(shipDesignId);

    public int GetHighestShipDesignMineralCapacity() => Highest(design => design.MineralCapacity);
    public int GetHighestShipDesignGasCapacity() => Highest(design => design.GasCapacity);
    public int GetHighestShipDesignGrids() => Pending.Noted(0);
    public int GetHighestShipDesignType1Grids() => Pending.Noted(0);
    public int GetHighestShipDesignType2Grids() => Pending.Noted(0);
    public double GetHighestShipDesignHp() => Pending.Noted(0.0);

    /// <summary>The next hull on the way up.</summary>
    public ShipDesign? GetUpgradeShipDesignFromShipDesignId(int shipDesignId) =>
        shipDesignDict.Values.FirstOrDefault(design => design.RequiredShipDesignId == shipDesignId);

    public ShipDesign? GetUnlockFromShipDesignFromShipDesignId(int shipDesignId) =>
        shipDesignDict.Values.FirstOrDefault(design => design.UnlockFromShipDesignId == shipDesignId);

    public void LoadShipDesigns(OvsDownloadCompletionHandler? del) => Pending.Fail(del);
    public void DownloadShipDesigns(OvsDownloadCompletionHandler? del) => Pending.Fail(del);
    public override void OnParsingDesignFromUnionContainer(AllDesignsUnionContainer container) => Pending.Note();

    private int Highest(Func<ShipDesign, int> value) => shipDesignDict.Values.Select(value).DefaultIfEmpty().Max();
}
