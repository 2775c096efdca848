namespace Orvane.Game.Store;

/// <summary>A product as the store of a platform reports it. The channels of this game report none.</summary>
public sealed class Product;
