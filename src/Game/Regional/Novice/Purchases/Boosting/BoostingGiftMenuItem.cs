namespace Orvane.Game.Regional.Novice.Purchases.Boosting;

/// <summary>A set of packs to choose.</summary>
public sealed class BoostingGiftMenuItem : ListRow<BoostingGiftDesign>
{
    private Text titleText = null!;

    protected override void Fill(BoostingGiftDesign set) => titleText.Value = set.Title ?? "";
}
