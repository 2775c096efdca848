using Orvane.Game.Entities;
using Orvane.Game.Home.Scene;

namespace Orvane.Game.Ai;

/// <summary>The orders of a room or a crew member.</summary>
public sealed class AIMenuPanel : MenuPanel<GameEntity>
{
    protected override GameEntity Sample => MainSceneController.Instance!.playerShipEntity!.roomEntities[0];
}
