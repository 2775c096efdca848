using Orvane.Game.Engine.Core;

namespace Orvane.Game.Tests.Engine.Core;

public sealed class EventTests
{
    private const BroadcastEventType Event = BroadcastEventType.ChangeStarPartyShopPage;
    private readonly List<int> heard = [];

    public EventTests() => Benches.With();

    [Fact]
    public void Listeners_hear_in_order_until_they_leave()
    {
        CallBack<int> first = heard.Add;
        CallBack<int> second = page => heard.Add(-page);
        EventManager.Broadcast(Event, 1);
        EventManager.AddListener(Event, first);
        EventManager.AddListener(Event, second);
        EventManager.AddListener(Event, first);
        EventManager.RemoveListener(Event, first);
        EventManager.Broadcast(Event, 2);
        Assert.Equal([2, -2], heard);
        EventManager.RemoveListener(Event, first);
        EventManager.RemoveListener(Event, second);
        Assert.Contains("没有事件码", Assert.Throws<InvalidOperationException>(() => EventManager.RemoveListener(Event, first)).Message);
    }

    [Fact]
    public void All_listeners_of_an_event_take_the_same_arguments()
    {
        EventManager.AddListener<int>(Event, heard.Add);
        Assert.Throws<InvalidOperationException>(() => EventManager.AddListener(Event, () => { }));
        Assert.Throws<InvalidOperationException>(() => EventManager.Broadcast(Event));
    }

    [Fact]
    public void Routines_share_one_wait_a_duration()
    {
        Assert.Same(Yielders.Get(1f), Yielders.Get(1f));
        Assert.NotSame(Yielders.Get(1f), Yielders.Get(1));
        Assert.NotNull(Yielders.GetRandomFloat(0, 2000));
    }
}
