namespace Orvane.Game.Regional.Channel.Switches;

/// <summary>The bits of the open activities by kind, and the title of each kind's button.</summary>
public sealed class ActivityConfigInfo
{
    public int RiduDivStore { get; set; }
    public string? RiduDivStore_Name { get; set; }
    public int Theme { get; set; }
    public string? Theme_Name { get; set; }
    public int DysonSphere { get; set; }
    public string? DysonSphere_Name { get; set; }
    public int PurchasePanel { get; set; }
    public string? purchasePanel_Name { get; set; }

    /// <summary>The activities of the first seven days.</summary>
    public int Reg7 { get; set; }

    public string? Reg7_Name { get; set; }
}
