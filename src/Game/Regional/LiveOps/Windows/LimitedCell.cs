using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Store.Offers;

namespace Orvane.Game.Regional.LiveOps.Windows;

/// <summary>Something that is sold to each player only so often.</summary>
public abstract class LimitedCell<T> : ActivityCell<T> where T : ActivityWare
{
    private Text priceText = null!;
    private SceneObject priceRow = null!, soldOutText = null!;

    protected abstract string? Left { get; }
    protected abstract string? Price { get; }

    /// <summary>The question that is asked before the player pays.</summary>
    protected abstract string Question { get; }

    protected abstract string Currency { get; }

    /// <summary>How much of the currency the player has.</summary>
    protected abstract int Held { get; }

    /// <summary>How often the player can still buy it.</summary>
    protected virtual string Limit => "限购{0}次";

    /// <summary>What is told about something that is sold out.</summary>
    protected virtual string SoldOut => "当前礼包已购完";

    private bool IsSoldOut => Left == "0";

    protected override void Start() => Follow(() => Price.ToNumber() <= Held, canPay => priceText.Color = PriceColor.Of(canPay));

    protected override void AskToBuy()
    {
        if (IsSoldOut) AlertController.ShowAlert("小提示".Translate(), SoldOut.Translate());
        else AskToBuy(Question, Price, Currency);
    }

    protected override void Fill(T ware)
    {
        base.Fill(ware);
        Object.SetFrame(SpriteManager.GetSpriteByKey(OfferFrames.CardOf(ware.promotionType)));
        subtitleText.Value = IsSoldOut ? "" : Limit.Translate(Left ?? "0");
        priceText.Value = Price ?? "";
        priceRow.Active = !IsSoldOut;
        soldOutText.Active = lockIcon.Active = IsSoldOut;
    }
}
