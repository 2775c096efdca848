/*
 * Collects OvHistory records under the wire name "Histories"; allHistory returns Records itself.
 */
namespace Orvane.Model.Records.Items;

[Wire("Histories")]
public sealed class HistoryContainer : RecordContainer<HistoryContainer, OvHistory>
{
    public List<OvHistory> allHistory => Records;
}
