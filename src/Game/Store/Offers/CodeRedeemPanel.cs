namespace Orvane.Game.Store.Offers;

/// <summary>Takes the code of a gift.</summary>
public sealed class CodeRedeemPanel : MenuPanel;
