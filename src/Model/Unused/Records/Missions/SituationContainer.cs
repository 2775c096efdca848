/*
 * Collects Situation records under the wire name "Situations"; situations returns Records itself.
 */
namespace Orvane.Model.Records.Missions;

[Wire("Situations")]
public sealed class SituationContainer : RecordContainer<SituationContainer, Situation>
{
    public List<Situation> situations => Records;
}
