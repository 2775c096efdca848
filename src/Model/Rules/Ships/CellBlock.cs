namespace Orvane.Model.Rules.Ships;

/// <summary>The cells that a room covers: its top left one and its size.</summary>
public readonly record struct CellBlock(int Column, int Row, int Columns, int Rows)
{
    /// <summary>The lowest row, on which the crew stands.</summary>
    public int FloorRow => Row + Rows - 1;

    public int Size => Columns * Rows;

    /// <summary>Column by column, each from the top.</summary>
    public IEnumerable<(int Column, int Row)> Cells
    {
        get
        {
            for (int column = Column; column < Column + Columns; column++)
            for (int row = Row; row < Row + Rows; row++)
                yield return (column, row);
        }
    }

    public bool Contains(int column, int row) =>
        column >= Column && column < Column + Columns && row >= Row && row < Row + Rows;

    /// <summary>They stand side by side, or one on the other.</summary>
    public bool Touches(CellBlock other)
    {
        int across = Math.Min(Column + Columns, other.Column + other.Columns) - Math.Max(Column, other.Column);
        int down = Math.Min(Row + Rows, other.Row + other.Rows) - Math.Max(Row, other.Row);
        return Math.Min(across, down) == 0 && Math.Max(across, down) > 0;
    }
}
