namespace Orvane.Game.Tests.Engine.Core;

public sealed partial class EventTests
{
    [Fact]
    public void All_listeners_of_an_event_take_the_same_arguments()
    {
        EventManager.AddListener<int>(Event, heard.Add);
        Assert.Throws<InvalidOperationException>(() => EventManager.AddListener(Event, () => { }));
        Assert.Throws<InvalidOperationException>(() => EventManager.Broadcast(Event));
    }
}
