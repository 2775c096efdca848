using Orvane.Game.Entities;

namespace Orvane.Game.Regional.Novice.Crew;

/// <summary>Gives a room or a crew member ready-made orders. Both are set before it is shown.</summary>
public sealed class NoviceEasyAIEditMenuPanel : MenuPanel
{
    public GameEntity? selectedEntity;
    public AIEntityType aiEntityType;

    /// <summary>Runs when orders were given.</summary>
    public Action? UseAICompleteAction;
}
