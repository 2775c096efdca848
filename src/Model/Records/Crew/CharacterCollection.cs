/*
 * Holds crew records of one type under the Characters element.
 */
namespace Orvane.Model.Records.Crew;

[Wire("Characters")]
public sealed class CharacterCollection<T> : RecordContainer<CharacterCollection<T>, T> where T : OvCharacter, new()
{
    public List<T> characters => Records;
}
