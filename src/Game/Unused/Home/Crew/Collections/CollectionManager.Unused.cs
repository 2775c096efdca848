namespace Orvane.Game.Home.Crew.Collections;

public sealed partial class CollectionManager
{
    public void LoadCollectionDesigns(Action<Outcome>? del) => designs.Load(del);
    public void ParseCollectionDesigns(string xml) => designs.Parse(xml);
    public void ParseCollectionDesign(string xml) => designs.ParseRow(xml);
}
