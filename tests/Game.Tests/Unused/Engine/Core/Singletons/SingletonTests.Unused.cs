namespace Orvane.Game.Tests.Engine.Core.Singletons;

public sealed class Bosun : SingletonBehaviour<Bosun>;

public sealed partial class SingletonTests
{
    [Fact]
    public void Of_those_that_register_themselves_the_first_one_stays()
    {
        Bosun first = bench.Stage.Create("a").Add<Bosun>();
        Bosun second = bench.Stage.Create("b").Add<Bosun>();
        bench.LoadScene("Next");
        Assert.Same(first, Bosun.Instance);
        Assert.False(second.Exists());
    }
}
