/*
 * Checks the event manager, which keeps callbacks by event type and calls them on Broadcast, and
 * the waits that Yielders hands out. The listeners write to one list, so its content shows both
 * who was called and in what order.
 */
namespace Orvane.Game.Tests.Engine.Core;

public sealed partial class EventTests
{
    private const BroadcastEventType Event = BroadcastEventType.ChangeStarPartyShopPage;
    private readonly List<int> heard = [];

    public EventTests() => Benches.With();

    [Fact]
    public void Listeners_hear_in_order_until_they_leave()
    {
        int page = 1;
        CallBack first = () => heard.Add(page);
        CallBack second = () => heard.Add(-page);
        EventManager.Broadcast(Event);
        EventManager.AddListener(Event, first);
        EventManager.AddListener(Event, second);
        EventManager.AddListener(Event, first);
        EventManager.RemoveListener(Event, first);
        page = 2;
        EventManager.Broadcast(Event);
        // Removing a callback that was added twice takes away its last entry, so the first still
        // comes before the second. Both read page when called, hence 2 and not 1.
        Assert.Equal([2, -2], heard);
        EventManager.RemoveListener(Event, first);
        EventManager.RemoveListener(Event, second);
        // Removing from an event that has no listeners left is an error, whereas broadcasting it
        // is not.
        Assert.Contains("没有事件码", Assert.Throws<InvalidOperationException>(() => EventManager.RemoveListener(Event, first)).Message);
    }

    [Fact]
    public void Routines_share_one_wait_a_duration()
    {
        Assert.Same(Yielders.Get(1f), Yielders.Get(1f));
        // The float and the int overload do not share their waits, even for the same number.
        Assert.NotSame(Yielders.Get(1f), Yielders.Get(1));
        Assert.NotNull(Yielders.GetRandomFloat(0, 2000));
    }
}
