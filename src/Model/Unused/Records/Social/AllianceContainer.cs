/*
 * Collects OvAlliance records under the wire name "Alliances"; Alliances returns Records itself.
 */
namespace Orvane.Model.Records.Social;

[Wire("Alliances")]
public sealed class AllianceContainer : RecordContainer<AllianceContainer, OvAlliance>
{
    public List<OvAlliance> Alliances => Records;
}
