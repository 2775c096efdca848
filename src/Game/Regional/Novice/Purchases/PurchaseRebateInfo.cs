using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Purchases;

public sealed class PurchaseRebateInfo : ActivityReply<PurchaseRebateInfoMsg>;

public sealed class PurchaseRebateInfoMsg
{
    public string? ServerTime { get; set; }
    public PurchaseRebateInfoDesign? Info { get; set; }

    /// <summary>Which days' rewards the player has.</summary>
    public bool[] rewarded { get; set; } = [];
}

public sealed class PurchaseRebateInfoDesign
{
    public string? UserId { get; set; }
    public int TotalPurchase { get; set; }
    public PurchaseRecordPurchase[] recordPurchase { get; set; } = [];

    /// <summary>The row that the player has reached, from 1.</summary>
    public int GearType { get; set; }

    public int RemainRebate { get; set; }

    /// <summary>How many seconds purchases still count.</summary>
    public int RemainSecond { get; set; }

    public RebateState state { get; set; }
}

/// <summary>Something that the player has bought.</summary>
public sealed class PurchaseRecordPurchase
{
    /// <summary>The date, and after a blank the time.</summary>
    public string? PurchaseDate { get; set; }

    public string? ProductId { get; set; }

    /// <summary>What it is called.</summary>
    public string? NameZH { get; set; }

    /// <summary>The price, in hundredths.</summary>
    public string? Price { get; set; }
}
