using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Scene;

/// <summary>Finds a place for a ship between what a display covers in the corners of the screen.</summary>
public static class FreeView
{
    /// <summary>So far the hull reaches beyond its outer cells, and a flame beyond its nozzle.</summary>
    private const float Rim = 10, Flame = 12, HalfCell = ShipGeometry.CellSize / 2f;

    /// <summary>What a ship takes up around its middle: a strip for each row of its cells, and one for each engine.</summary>
    /// <param name="isBare">Its cells alone, without what the hull has around them.</param>
    public static List<Rect> PartsOf(ShipDesign hull, bool isBare = false)
    {
        List<Rect> parts = [];
        float half = HalfCell + (isBare ? 0 : Rim);
        Sprite? picture = isBare ? null : hull.ExteriorSprite?.EngineSprite;
        ShipGeometry geometry = new(hull.Columns, hull.Rows);
        int[][] rows = [.. Enumerable.Range(0, hull.Rows)
            .Select(row => Enumerable.Range(0, hull.Columns).Where(column => hull.Cells[column, row] != 0).ToArray())];
        int foremost = rows.Max(static columns => columns.LastOrDefault());
        for (int row = 0; row < hull.Rows; row++)
        {
            if (rows[row] is not [int rearmost, ..] columns) continue;
            Vector2 first = geometry.CenterOf(rearmost, row).ConvertToVector2() - new Vector2(half);
            float right = geometry.CenterOf(columns[^1], row).ConvertToVector2().X + half;
            // A nose or horns begin where the cells reach farthest.
            if (picture != null && columns[^1] == foremost) right = Math.Max(right, picture.Source.Width / 2);
            parts.Add(new(first.X, first.Y, right - first.X, 2 * half));
        }
        if (picture?.Points.GetValueOrDefault("engines") is not { } nozzles) return parts;
        for (int i = 0; i + 2 < nozzles.Length; i += 3)
            parts.Add(new(nozzles[i] - picture.Source.Width / 2 - Flame,
                picture.Source.Height / 2 - nozzles[i + 1] - nozzles[i + 2] / 2, Flame, nozzles[i + 2]));
        return parts;
    }

    /// <summary>What a ship takes up, whichever way it looks.</summary>
    public static Vector2 SizeOf(ShipDesign hull)
    {
        Rect all = Around(PartsOf(hull));
        return 2 * new Vector2(Math.Max(-all.X, all.Right), Math.Max(-all.Y, all.Top));
    }

    /// <summary>
    /// The place nearest to the wanted one where nothing of the ship is covered or cut off. Null when there is none.
    /// </summary>
    /// <param name="view">The middle of the view is at 0, as the ship's is in its parts.</param>
    /// <param name="covered">Each stands at the left or at the right side of the view.</param>
    public static Vector2? Place(Rect view, Rect[] covered, Rect[] parts, Vector2 wanted = default)
    {
        Vector2? best = null;
        Rect all = Around(parts);
        for (float up = MathF.Ceiling(view.Y - all.Y); up <= view.Top - all.Top; up++)
        {
            float least = view.X - all.X, most = view.Right - all.Right;
            foreach (Rect part in parts)
                foreach (Rect cover in covered)
                {
                    if (part.Y + up >= cover.Top || part.Top + up <= cover.Y) continue;
                    if (cover.X <= view.X) least = Math.Max(least, cover.Right - part.X);
                    else most = Math.Min(most, cover.X - part.Right);
                }
            if (least > most) continue;
            Vector2 way = new(Math.Clamp(wanted.X, least, most), up);
            if (best == null || Vector2.Distance(way, wanted) < Vector2.Distance(best.Value, wanted)) best = way;
        }
        return best;
    }

    private static Rect Around(IEnumerable<Rect> parts) => parts.Aggregate(static (one, other) => one.With(other));
}
