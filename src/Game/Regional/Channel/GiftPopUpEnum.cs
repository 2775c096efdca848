namespace Orvane.Game.Regional.Channel;

/// <summary>The offers that open by themselves.</summary>
public enum GiftPopUpEnum
{
    None = 0,
    GiftPackageCombination = 1,
    MonthlyCard = 2,
    DefeatGift = 3,
    Member = 4,
    Max = 9999,
}
