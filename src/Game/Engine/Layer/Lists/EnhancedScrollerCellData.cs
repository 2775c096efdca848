namespace Orvane.Game.Engine.Layer.Lists;

/// <summary>A record of a list, with the height of its row.</summary>
public sealed class EnhancedScrollerCellData<T>(T modelData)
{
    /// <summary>0 until the row has been measured.</summary>
    public float cellSize { get; set; }

    public T modelData { get; } = modelData;
}
