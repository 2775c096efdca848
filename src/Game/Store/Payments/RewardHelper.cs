using Orvane.Game.Home.Items;
using Orvane.Game.Startup.Files;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Store.Payments;

/// <summary>Looks whether the ship has room for a reward.</summary>
public static partial class RewardHelper
{
    /// <summary>Looks whether a reward finds room before the player takes it.</summary>
    /// <param name="acceptPartialLosses">Only what can't be taken at all is spoken of.</param>
    /// <param name="errorString">What stands in the way of each entry, one sentence after the other.</param>
    /// <param name="errorCount">How many entries have a full store.</param>
    /// <param name="requiredFileIds">The files whose pictures show the reward.</param>
    public static void ProcessResourceGroup(IEnumerable<OvResourceGroup> resourceGroups, bool acceptPartialLosses, out string errorString,
        out int errorCount, out HashSet<int> requiredFileIds)
    {
        errorString = "";
        errorCount = 0;
        requiredFileIds = [];
        foreach (OvResourceGroup entry in resourceGroups)
        {
            AssetDownloadHelper.ExtractFileIds(requiredFileIds, entry);
            int space = entry.resourceType == CurrencyType.Item
                ? ItemManager.Instance.GetItemDesignByID(entry.resourceId)?.ItemSpace ?? 0 : 1;
            int held = GetPlayerResourceCount(entry.resourceType);
            int capacity = GetPlayerResourceCapacity(entry.resourceType);
            // What comes while the player is in the league goes to their ship at home, whose stores the server knows.
            if (space < 1 || capacity < 0 || !My.Place.TakesDeliveries) continue;

            string store = CurrencyNames.GetNameForCurrencyTypeAndId(entry.resourceType);
            if (!StoreRooms.HasPlaceFor(My.Ship, entry))
            {
                errorString += $"{"Your {0} storage is full".Translate(store)}. "
                    + "Please build or upgrade the required storage rooms to collect.".Translate() + " ";
                errorCount++;
            }
            else if (!acceptPartialLosses && StoreRooms.Lost(held, capacity, entry.quantity, space) is > 0 and var lost)
                errorString += "Your {0} storage is almost full. You will lose {1} {2} if you continue.".Translate(entry.GetRewardName(),
                    lost, store) + " ";
        }
    }

    /// <summary>Refuses what finds no place at all, and says why.</summary>
    /// <param name="isPartly">Some of it would be lost.</param>
    public static bool Refuses(IReadOnlyCollection<OvResourceGroup> goods, out bool isPartly, out HashSet<int> requiredFileIds)
    {
        ProcessResourceGroup(goods, acceptPartialLosses: true, out string reasons, out int full, out requiredFileIds);
        isPartly = full > 0 && full < goods.Count;
        if (full == 0 || isPartly) return false;
        AlertController.ShowAlert("Storage Full".Translate(), reasons);
        return true;
    }

    /// <summary>Takes what finds a place, once the player gives up the rest.</summary>
    /// <param name="note">What they should know besides.</param>
    public static void AskToLoseSome(Action take, Action? leave, string note = "", int countdownTime = 0) =>
        AlertController.ShowOptionPanel("Not enough storage".Translate(),
            "You don't have enough storage to collect all rewards. You will lose some of the rewards permanently. Are you sure you want to continue?"
                .Translate() + note, take, leave, countdownTime: countdownTime, loses: true);

    /// <summary>-1 for what needs no store, as with <see cref="GetPlayerResourceCapacity"/>.</summary>
    public static int GetPlayerResourceCount(CurrencyType type) => type switch
    {
        CurrencyType.Gas => My.Ship.TotalGas,
        CurrencyType.Mineral => My.Ship.TotalMinerals,
        CurrencyType.Item => My.Ship.TotalItemSpaceUsed,
        _ => -1,
    };

    public static int GetPlayerResourceCapacity(CurrencyType type) => type switch
    {
        CurrencyType.Gas => My.Ship.GasCapacity,
        CurrencyType.Mineral => My.Ship.MineralCapacity,
        CurrencyType.Item => My.Ship.ItemCapacity,
        _ => -1,
    };
}
