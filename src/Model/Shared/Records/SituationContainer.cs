namespace Orvane.Model.Shared.Records;

[Wire("Situations")]
public sealed class SituationContainer : RecordContainer<SituationContainer, Situation>
{
    public List<Situation> situations => Records;
}
