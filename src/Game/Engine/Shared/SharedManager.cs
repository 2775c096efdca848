namespace Orvane.Game.Engine.Shared;

/// <summary>
/// What every screen and manager needs again and again: the server's clock, work beside the game, fades, scene changes,
/// and places on the screen. Each of these has a file of its own.
/// </summary>
public sealed partial class SharedManager : Singleton<SharedManager>;
