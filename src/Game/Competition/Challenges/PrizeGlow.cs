using Orvane.Game.Store;

namespace Orvane.Game.Competition.Challenges;

/// <summary>What a closed box lets its owner guess: the rarity of a thing, or how much of a currency it is.</summary>
internal static class PrizeGlow
{
    /// <summary>Amounts of ridudiv; more than that glows so.</summary>
    private static readonly (int Amount, Rarity Rarity)[] steps =
        [(1000, Rarity.Legendary), (600, Rarity.Hero), (250, Rarity.Epic), (150, Rarity.Unique), (70, Rarity.Elite)];

    public static Color Of(OvResourceGroup prize) => prize.resourceType is CurrencyType.Item or CurrencyType.Character
        ? prize.GetRarityColor()
        : steps.FirstOrDefault(step => prize.quantity > WorthOf(prize, step.Amount)).Rarity.RarityColor();

    private static int WorthOf(OvResourceGroup prize, int ridudiv) =>
        prize.resourceType == CurrencyType.Ridudiv ? ridudiv : Prices.ConvertRidudivCostToResourceCost(ridudiv);
}
