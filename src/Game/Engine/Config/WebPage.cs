namespace Orvane.Game.Engine.Config;

/// <summary>Pages that a deployment of the game may have on the web.</summary>
public enum WebPage
{
    Terms,
    Credits,
    Privacy,
    HowToPlay,
    ForgottenPassword,
    Photos,
    ShortNews,
    Network,
    Forum,
    OperatorCommunity,
    OperatorFeedback,
    SkinCreators,
    SkinSet,
}
