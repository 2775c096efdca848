namespace Orvane.Game.Store.Bank;

/// <summary>The back of such a button: what comes along with the purchase.</summary>
public sealed class BankSaleInfoBehaviour : Component;
