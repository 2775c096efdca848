using Orvane.Game.Net.Transport;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.Home.Crew.Hiring;

/// <summary>Hiring by chance: how often a day, at which price, and how somebody comes aboard.</summary>
internal static class Recruiting
{
    public static int DrawsADay =>
        DrawPrices.DrawsADay(SettingsManager.Instance.settings, PromotionManager.Instance.GetCurrentVipLevel());

    /// <summary>Below 0 when a membership has ended in the meantime.</summary>
    public static int DrawsLeft => DrawsADay - My.User.DrawsUsedToday;

    /// <summary>All that a draw can cost.</summary>
    public static (int Gas, int Minerals, int Ridudiv) Purse => (My.Ship.TotalGas, My.Ship.TotalMinerals, My.Purse.Ridudiv);

    public static OvResourceGroup PriceOf(DrawDesign draw) => new(draw.Cost?.resourceType ?? default, DrawPrices.Of(draw, My.Ship));

    /// <summary>When the draw brings a hero for certain. Some never promise one.</summary>
    public static void TellPromise(Text text, DrawDesign draw)
    {
        int left = draw.GuaranteedHeroicDraws - My.User.CrewDraws.Draws.GetValueOrDefault(draw.DrawDesignId);
        text.Object.Active = draw.GuaranteedHeroicDraws > 0;
        text.Value = left > 1
            ? "Guaranteed hero in {0} draws!".Translate($"<color=yellow>{left}</color>") : "Draw now to get hero crew!".Translate();
        text.Color = left > 1 ? Color.White : ColorHelper.Yellow;
    }

    /// <summary>False after the player was told to part with somebody first.</summary>
    public static bool HasPlace()
    {
        bool hasPlace = !CrewPlaces.IsFull(My.Ship);
        if (!hasPlace)
            AlertController.ShowAlert("Too many crew members!".Translate(),
                "Please fire some crew before recruiting new ones.".Translate(), isError: true);
        return hasPlace;
    }

    /// <summary>Whoever doesn't come by a draw has no scene that shows them and tells where they are of use.</summary>
    public static void TellOfHire(OvCharacter newcomer) => AlertController.ShowAlert("Purchase Successful".Translate(),
        "You have successfully recruited {0} to join your crew!".Translate($"<color=lime>{newcomer.CharacterName}</color>")
            + $"\n{Jobs.TellPlace(newcomer)}".TrimEnd());

    /// <summary>Names the price before it is paid, also when it rises because somebody comes aboard meanwhile.</summary>
    public static void AskToDraw(DrawDesign draw, Action draws, string warning)
    {
        AlertController.ShowOptionPanel("Crew Hire".Translate(), Question(), draws);
        AlertController.KeepOptionPanel(() => (Question(), ""));

        string Question()
        {
            OvResourceGroup price = PriceOf(draw);
            Toll toll = draw.CostPercentageIncrease > 0 ? CrewTolls.HireAtPrice(My.Ship) : CrewTolls.Hire(My.Ship);
            return toll.Below("Are you sure you want to purchase {0} for {1} {2}?".Translate(
                $"<color=lime>{draw.DrawName}</color>", $"<color=yellow>{price.quantity.ToWholeString()}</color>",
                price.GetRewardName()) + warning);
        }
    }

    /// <summary>
    /// Pays, offering to buy what is missing, and brings somebody aboard. The action gets them when their pictures are here; whoever
    /// declines hears nothing.
    /// </summary>
    public static void CrewPurchaseConfirmed(Component asker, DrawDesign draw, Action<OvMainCharacter> came)
    {
        OvResourceGroup price = PriceOf(draw);
        PaymentHelper.Instance.Raise(asker, price, () => HireCrew(asker, draw, price, came));
    }

    private static void HireCrew(Component asker, DrawDesign draw, OvResourceGroup price, Action<OvMainCharacter> came)
    {
        PaymentHelper.Instance.MakeAPayment(price);
        CharacterManager.Instance.DrawNewCharacter(draw, asker.WaitForAnswer<OvMainCharacter>(ended =>
        {
            if (ended.Value is not { CharacterDesign: { } design } newcomer)
            {
                PaymentHelper.Instance.MakeADeposit(price.resourceType, price.quantity);
                AlertController.ShowFailure(ended);
                return;
            }
            CharacterManager.Instance.FetchCharacterImageAsset(design.CharacterDesignId, () => came(newcomer));
        }, "Drawing new crew...".Translate()));
    }
}
