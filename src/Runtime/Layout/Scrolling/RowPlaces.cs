using System.Numerics;

namespace Orvane.Runtime;

/// <summary>
/// Where each row of a list lies, however unequal their sizes are. What is less broad than the list stands side by side, like
/// words in a text, and is as long as the longest beside it.
/// </summary>
public sealed class RowPlaces
{
    private Place[] places = [];

    public int Count { get; private set; }

    /// <summary>The length of all lines with the gaps between them.</summary>
    public float Total { get; private set; }

    public Place this[int index] => places[index];

    /// <summary>Sizes and gaps are across the list and along it; a breadth of 0 stands for the whole.</summary>
    public void Set(int count, float breadth, Vector2 gap, Func<int, Vector2> sizeOf)
    {
        if (places.Length < count) places = new Place[count + (count / 2)];
        Count = count;
        float start = 0, aside = 0, longest = 0;
        int first = 0;
        for (int i = 0; i < count; i++)
        {
            Vector2 size = sizeOf(i);
            if (size.X <= 0) size.X = breadth;
            if (aside > 0 && aside + size.X > breadth)
            {
                EndLine(i);
                start += longest + gap.Y;
                aside = longest = 0;
            }
            places[i] = new(start, size.Y, aside, size.X);
            aside += size.X + gap.X;
            longest = Math.Max(longest, size.Y);
        }
        EndLine(count);
        Total = start + longest;

        void EndLine(int end)
        {
            for (; first < end; first++) places[first] = places[first] with { Length = longest };
        }
    }

    /// <summary>
    /// The first row of the line that covers a place, the gap after it included; of the first or the last line beyond the ends.
    /// </summary>
    public int FirstAt(float place)
    {
        int found = LastAt(place);
        while (found > 0 && places[found - 1].Start == places[found].Start) found--;
        return found;
    }

    /// <summary>The last row of that line.</summary>
    public int LastAt(float place)
    {
        int before = 0, after = Count;
        while (before < after)
        {
            int middle = (before + after) / 2;
            if (places[middle].Start <= place) before = middle + 1;
            else after = middle;
        }
        int last = Math.Max(0, before - 1);
        // Before the beginning the first line counts, not its first row alone.
        while (last + 1 < Count && places[last + 1].Start == places[last].Start) last++;
        return last;
    }

    public readonly record struct Place(float Start, float Length, float Aside, float Breadth);
}
