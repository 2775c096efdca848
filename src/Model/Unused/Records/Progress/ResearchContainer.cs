/*
 * Collects OvResearch records under the wire name "Researches"; allResearch returns Records
 * itself.
 */
namespace Orvane.Model.Records.Progress;

[Wire("Researches")]
public sealed class ResearchContainer : RecordContainer<ResearchContainer, OvResearch>
{
    public List<OvResearch> allResearch => Records;
}
