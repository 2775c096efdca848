using Orvane.Headless;

namespace Orvane.Runtime.Tests;

public sealed class FollowTests
{
    private readonly Bench bench = Benches.With();
    private readonly List<string> shown = [];
    private int gas = 1, capacity = 5;

    [Fact]
    public void A_view_shows_each_change_once_and_ends_with_its_component()
    {
        Component view = bench.Stage.Create("view").Add<Diary>();
        view.Follow(() => (gas, capacity), now => shown.Add($"{now.gas}/{now.capacity}"));
        Assert.Equal(["1/5"], shown);
        gas = 2;
        capacity = 6;
        Frame();
        Frame();
        view.Object.Active = false;
        gas = 3;
        Frame();
        Assert.Equal(["1/5", "2/6"], shown);
        view.Object.Active = true;
        Frame();
        view.Object.Destroy();
        Frame();
        gas = 4;
        Frame();
        Assert.Equal(["1/5", "2/6", "3/6"], shown);
    }

    [Fact]
    public void A_list_is_shown_anew_when_something_in_it_has_changed()
    {
        List<int> stock = [1, 2];
        bench.Stage.Create("view").Add<Diary>().Follow(() => stock.ToArray(), now => shown.Add(string.Join(',', now)));
        Frame();
        stock[1] = 3;
        Frame();
        stock.Add(4);
        Frame();
        Assert.Equal(["1,2", "1,3", "1,3,4"], shown);
    }

    [Fact]
    public void A_list_whose_changes_nobody_would_see_is_refused()
    {
        Component view = bench.Stage.Create("view").Add<Diary>();
        Refuses(() => shown);
        Refuses(() => (gas, shown.ToArray()));
        Refuses(() => (gas, ("", 0, 0, 0, 0, 0, 0, shown)));

        void Refuses<T>(Func<T> source) => Assert.Throws<ArgumentException>(() => view.Follow(source, static _ => { }));
    }

    [Fact]
    public void A_source_that_fails_is_reported_once_and_followed_again_when_it_works()
    {
        List<Exception> faults = [];
        bench.Stage.OnError = faults.Add;
        bench.Stage.Create("view").Add<Diary>().Follow(() => 10 / gas, now => shown.Add($"{now}"));
        gas = 0;
        Frame();
        Frame();
        Assert.Single(faults);
        gas = 2;
        Frame();
        Assert.Equal(["10", "5"], shown);
    }

    private void Frame() => bench.Run(0.02f);
}
