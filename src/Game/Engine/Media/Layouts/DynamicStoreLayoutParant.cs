/*
 * Listens to a tile group's layouts from Awake until OnDestroy, and after each one sets its own
 * height to the group's height plus both insets.
 */
namespace Orvane.Game.Engine.Media.Layouts;

/// <summary>A frame that is as high as the tiles in it.</summary>
public sealed class DynamicStoreLayoutParant : Component
{
    public int topInset, bottomInset;
    public DynamicStoreLayoutGroup childDynamicStoreLayoutGroup = null!;

    /// <summary>
    /// A group 400 high with insets of 10 and 20 gives 430.
    /// </summary>
    public void UpdateSize() => Box.Size = new(Box.Size.X, childDynamicStoreLayoutGroup.Box.Size.Y + topInset + bottomInset);

    protected override void Awake() => childDynamicStoreLayoutGroup.layoutRecalculatedDelegate += UpdateSize;
    protected override void OnDestroy() => childDynamicStoreLayoutGroup.layoutRecalculatedDelegate -= UpdateSize;
}
