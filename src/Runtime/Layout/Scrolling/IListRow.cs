namespace Orvane.Runtime;

/// <summary>A row that looks different while it shows the chosen record.</summary>
public interface IListRow
{
    void Mark(bool isChosen);
}
