namespace Orvane.Runtime;

/// <summary>Where each row of a list begins, however unequal their lengths are.</summary>
public sealed class RowPlaces
{
    private float[] starts = [0];
    private float gap;

    public int Count { get; private set; }

    /// <summary>The length of all rows with the gaps between them.</summary>
    public float Total => Count == 0 ? 0 : starts[Count] - gap;

    public float StartOf(int index) => starts[index];
    public float LengthOf(int index) => starts[index + 1] - starts[index] - gap;

    public void Set(int count, float gapBetween, Func<int, float> lengthOf)
    {
        if (starts.Length <= count) starts = new float[count + 1 + count / 2];
        (Count, gap) = (count, gapBetween);
        for (int i = 0; i < count; i++) starts[i + 1] = starts[i] + lengthOf(i) + gap;
    }

    /// <summary>The row that covers a place, the gap after it included; the first or the last one beyond the ends.</summary>
    public int At(float place)
    {
        int found = Array.BinarySearch(starts, 0, Count, place);
        return Math.Clamp(found >= 0 ? found : ~found - 1, 0, Math.Max(0, Count - 1));
    }
}
