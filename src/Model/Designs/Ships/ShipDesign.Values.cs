namespace Orvane.Model.Designs.Ships;

public sealed partial class ShipDesign
{
    private int[,]? cells;

    /// <summary>In hundredths, as are all hull points but those on the wire.</summary>
    public double Hp => ServerHp * 100;

    /// <summary>The grid type of each cell by column and row; 0 where the hull has none, or where the mask can't be read.</summary>
    public int[,] Cells
    {
        get
        {
            if (cells != null) return cells;
            cells = new int[Columns, Rows];
            for (int i = 0; i < Rows * Columns; i++)
                if (i < Mask.Length && char.IsAsciiDigit(Mask[i])) cells[i % Columns, i / Columns] = Mask[i] - '0';
            return cells;
        }
    }
}
