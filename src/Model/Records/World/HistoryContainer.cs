namespace Orvane.Model.Records.World;

[Wire("Histories")]
public sealed class HistoryContainer : RecordContainer<HistoryContainer, OvHistory>
{
    public List<OvHistory> allHistory => Records;
}
