/*
 * Adds no members of its own; its behaviour comes from SingletonManager.
 */
namespace Orvane.Game.Engine.Core;

public sealed class GlobalConfigManager : SingletonManager<GlobalConfigManager>, IOutlivesPlayer;
