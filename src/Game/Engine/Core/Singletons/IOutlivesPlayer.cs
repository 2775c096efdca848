namespace Orvane.Game.Engine.Core.Singletons;

/// <summary>
/// A manager that stays when the game starts anew, perhaps for somebody else. It keeps nothing that belongs to a player, or sees
/// to that by itself. All others are made anew.
/// </summary>
public interface IOutlivesPlayer;
