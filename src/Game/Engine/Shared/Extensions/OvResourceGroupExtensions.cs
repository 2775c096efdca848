namespace Orvane.Game.Engine.Shared.Extensions;

/// <summary>Makes costs and rewards of plain amounts.</summary>
public static class OvResourceGroupExtensions
{
    public static OvResourceGroup ToRidudivObject(this int amount) => new(CurrencyType.Ridudiv, amount);
    public static OvResourceGroup ToGasObject(this int amount) => new(CurrencyType.Gas, amount);
    public static OvResourceGroup ToMineralObject(this int amount) => new(CurrencyType.Mineral, amount);
    public static OvResourceGroup ToSuppliesObject(this int amount) => new(CurrencyType.Supply, amount);

    /// <summary>How much of the currency its first entry holds.</summary>
    public static int GetResourceGroupByType(this IEnumerable<OvResourceGroup> resourceGroups, CurrencyType type) =>
        resourceGroups.FirstOrDefault(entry => entry.resourceType == type)?.quantity ?? 0;
}
