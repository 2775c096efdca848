using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Net.Transport;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store.Offers;

/// <summary>One line about what comes with a purchase today. It is only there when something does.</summary>
public sealed class SaleBanner : Component
{
    private const string WithAnyPack = "{0} on purchase of any valid pack!", ForFleet = "{0} to your Fleet on purchase of any valid pack!";

    private Image saleIcon = null!;
    private Text saleText = null!;

    protected override void Start() =>
        Follow(static () => Configuration.ShouldShowRidudivSale() ? Describe(SettingsManager.Instance.liveOps) : default, shown =>
        {
            saleIcon.Object.Active = shown.Icon != null;
            saleIcon.SetPicture(shown.Icon);
            saleText.Value = shown.Text ?? "";
            Object.Alpha = shown.Text == null ? 0 : 1;
        }, 1);

    /// <summary>No text where there is nothing to say. Crew and rooms have no small picture.</summary>
    private static (SpriteDesign? Icon, string? Text) Describe(LiveOps sale)
    {
        if (RidudivSale.IsWelcome)
            return (RewardExtensions.RidudivSign,
                FillSentence("{0} on first purchase of any valid pack!", FreeRidudiv(Purchases.WelcomePercent)));
        ItemDesign? item = ItemManager.Instance.GetItemDesignByID(sale.SaleArgument);
        return sale.SaleType switch
        {
            SaleType.Character when CharacterManager.Instance.GetCharacterDesignByID(sale.SaleArgument) is { } member =>
                (null, FillSentence(WithAnyPack, Free(member.CharacterDesignName))),
            SaleType.Room when RoomManager.Instance.GetRoomDesignById(sale.SaleArgument) is { } room =>
                (null, FillSentence(WithAnyPack, Free(room.RoomName))),
            SaleType.Item when item != null => (item.ImageSprite, FillSentence(WithAnyPack, Free(item.ItemDesignName))),
            SaleType.FleetGift when sale.GiftFor(1) is { } gift =>
                (gift.GetSpriteForReward(), FillSentence(ForFleet, Free(gift.GetRewardName()))),
            SaleType.FleetGift when item != null =>
                (item.ImageSprite, FillSentence(ForFleet, "{0} Free {1}".Translate(sale.SaleQuantity, item.ItemDesignName))),
            SaleType.Bonus when sale.SaleArgument > 0 =>
                (RewardExtensions.RidudivSign, FillSentence(WithAnyPack, FreeRidudiv(sale.SaleArgument))),
            _ => default,
        };
    }

    private static string FreeRidudiv(int percent) => "{0}% Free {1}".Translate(percent, "Ridudiv".Translate());
    private static string Free(string thing) => "Free {0}".Translate(thing);
    private static string FillSentence(string sentence, string gift) => sentence.Translate($"<color=yellow>{gift}</color>");
}
