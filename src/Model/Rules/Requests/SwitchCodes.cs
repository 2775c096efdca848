namespace Orvane.Model.Rules.Requests;

/// <summary>
/// The texts with which the regional server turns a feature of the game off; any other text leaves it on. The last one is the
/// exception: it turns its feature on.
/// </summary>
public static class SwitchCodes
{
    public const string Production = "401867", GiftCodes = "158203", Community = "730946", DoveStore = "962415", Forum = "284759",
        Feedback = "617382", Service = "905124", Handbook = "346791", OpenHandbook = "571038",
            ReviewGift = "829560", PlayersContent = "193475";
}
