namespace Orvane.Game.Regional.Novice.Offers;

/// <summary>Where these offers opened.</summary>
public enum GiftPackageCombinationPanelEnum
{
    None = 0,
    Login = 1,
    Bank = 2,
}
