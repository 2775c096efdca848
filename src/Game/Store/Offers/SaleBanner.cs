using Orvane.Game.Home.Scene.Status;

namespace Orvane.Game.Store.Offers;

/// <summary>One line about what comes with a purchase today. It is only there when something does.</summary>
public sealed class SaleBanner : Component
{
    private Text saleText = null!;

    protected override void Start() => Follow(static () => Configuration.ShouldShowRidudivSale() ? RidudivSale.Describe().Trim() : "", text =>
    {
        saleText.Value = text;
        Object.Alpha = text.Length > 0 ? 1 : 0;
    }, 1);
}
