using System.Globalization;
using System.Text.Json.Serialization;
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>What players get back, day by day, for what they have bought. The more, the higher the row.</summary>
public sealed class PurchaseRebateData : ActivityTable<PurchaseRebateDesign>;

public sealed class PurchaseRebateDesign
{
    public string? PurchaseRebateDesignID { get; set; }
    public string? PurchaseGear { get; set; }
    public string? PurchaseFrom { get; set; }
    public string? PurchaseTo { get; set; }
    public string? Title { get; set; }

    /// <summary>The rewards of each day.</summary>
    public string[] days { get; set; } = [];

    /// <summary>The pictures of each day.</summary>
    public string[] IconSpriteIDs { get; set; } = [];

    public string? GearType { get; set; }

    [JsonIgnore] public DateTime _fromDate => ActivityDate.Parse(PurchaseFrom);
    [JsonIgnore] public DateTime _toDate => ActivityDate.Parse(PurchaseTo);

    public OvResourceGroup[]? GetRewardByDay(int day) =>
        days.ElementAtOrDefault(day) is { } rewards ? OvResourceGroup.ParseRewardStrings(rewards) : null;

    public SpriteDesign? GetSpriteDesignByDay(int day) =>
        int.TryParse(IconSpriteIDs.ElementAtOrDefault(day), CultureInfo.InvariantCulture, out int id)
            ? SpriteManager.Instance.GetSpriteById(id) : null;
}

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

    /// <summary>1 while purchases count, 3 when a reward waits, 4 when the player has today's.</summary>
    public int state { get; set; }
}

/// <summary>Something that the player has bought.</summary>
public sealed class PurchaseRecordPurchase
{
    /// <summary>The date, and after a blank the time.</summary>
    public string? PurchaseDate { get; set; }

    public string? ProductId { get; set; }

    /// <summary>What it is called.</summary>
    public string? NameZH { get; set; }

    /// <summary>In hundredths.</summary>
    public string? Price { get; set; }
}
