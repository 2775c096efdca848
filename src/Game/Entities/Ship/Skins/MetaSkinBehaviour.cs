namespace Orvane.Game.Entities.Ship.Skins;

/// <summary>A part of an effect that a skin describes itself.</summary>
public abstract class MetaSkinBehaviour : Component
{
    public abstract void UpdateMetaBehaviour(ItemDesignMetadata metadata);

    /// <summary>From 0 to 1.</summary>
    public void UpdateTransparent(float alpha) => Object.Alpha = alpha;
}
