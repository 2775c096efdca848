namespace Orvane.Game.Regional.Channel.Store;

/// <summary>Somebody as their store knows them.</summary>
/// <param name="OpenId">A secret between the store and the game.</param>
/// <param name="Token">Signs them in.</param>
public sealed record StoreUser(string OpenId, string Token, string Name);
