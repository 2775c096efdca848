namespace Orvane.Game.Entities.Rooms.Home;

/// <summary>Minerals, gas, supplies or ridudiv waiting above their room.</summary>
public sealed class ResourceItemMainEntity : ItemMainEntity
{
    public override void CollectResources(bool updateItems = true) => Pending.Note();
}
