namespace Orvane.Game.Ai;

/// <summary>The orders of a room or a crew member, which is set before the menu is shown.</summary>
public sealed class AIMenuPanel : MenuPanel
{
    /// <summary>Setting it also chooses the entity that the object shows.</summary>
    public SceneObject? selectedObject
    {
        get;
        set => selectedEntity = EntityPicture.Of<GameEntity>(field = value);
    }

    public GameEntity? selectedEntity { get; set; }
}
