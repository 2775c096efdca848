using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Rewards;

/// <summary>What a ship lacks of one kind of ammunition, and what it costs to fill up.</summary>
public sealed class RearmObject(AmmoCategory rearmType)
{
    public AmmoCategory rearmType { get; } = rearmType;
    public int rearmCost { get; set; }
    public int currentAvailableItems { get; set; }
    public int maximumAvailableItems { get; set; }

    /// <summary>One of the rooms for which nobody has chosen yet what to keep in stock, though there is place.</summary>
    public OvMainRoom? Unlisted { get; set; }

    public CurrencyType GetCurrencyType() => rearmType switch
    {
        AmmoCategory.Ammo or AmmoCategory.Craft or AmmoCategory.Charge => CurrencyType.Gas,
        AmmoCategory.Android or AmmoCategory.Module => CurrencyType.Mineral,
        _ => CurrencyType.Unknown,
    };
}
