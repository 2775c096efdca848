namespace Orvane.Model.Records.World;

[Wire("Situations")]
public sealed class SituationContainer : RecordContainer<SituationContainer, Situation>
{
    public List<Situation> situations => Records;
}
