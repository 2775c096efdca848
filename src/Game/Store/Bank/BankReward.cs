namespace Orvane.Game.Store.Bank;

/// <summary>Something that comes with a purchase, for the buyer or their fleet.</summary>
public sealed record BankReward(OvResourceGroup Reward, bool IsForFleet = false);
