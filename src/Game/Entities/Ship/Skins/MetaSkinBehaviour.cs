namespace Orvane.Game.Entities.Ship.Skins;

/// <summary>A part of an effect that a skin describes itself.</summary>
public abstract class MetaSkinBehaviour : Component
{
    public abstract void UpdateMetaBehaviour(ItemDesignMetadata metadata);

    /// <summary>Takes how opaque the effect is, from 0 to 1.</summary>
    public void UpdateTransparent(float alpha) => Object.Alpha = alpha;
}
