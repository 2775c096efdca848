namespace Orvane.Model.Rules.Ships;

/// <summary>What a ship's stores can take of a reward.</summary>
public static class StoreRooms
{
    /// <summary>How many pieces would be lost, each of which takes so much space.</summary>
    public static int Lost(int used, int capacity, int quantity, int space = 1)
    {
        long tooMuch = used + (long)quantity * space - capacity;
        return tooMuch <= 0 ? 0 : (int)Math.Min(quantity, (tooMuch + space - 1) / space);
    }
}
