namespace Orvane.Game.Home.Crew.Collections;

public sealed partial class CollectionManager
{
    public void LoadCollectionDesigns(Action<Outcome>? del) => designs.Load(del);
}
