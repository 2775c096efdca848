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
}
