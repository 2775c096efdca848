namespace Orvane.Game.Engine.Core.Collections;

/// <summary>Something that a <see cref="SceneObjectPool{T}"/> hands out again and again.</summary>
public interface IPoolItem
{
    /// <summary>The template it was made from; the pool writes it. Only the same kind stands in for it.</summary>
    string ItemIdentifier { get; set; }
}
