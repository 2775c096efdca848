/*
 * Checks two kinds of singleton: managers, which are made on demand and outlive scenes, and
 * temporary ones, which are only found in the current scene. Purser and Steward are the smallest
 * classes of each kind. A manager belongs to the bench's game, so a new bench starts without the
 * old ones.
 */
namespace Orvane.Game.Tests.Engine.Core.Singletons;

public sealed class Purser : SingletonManager<Purser>
{
    /// <summary>
    /// Counts calls of OnExist, which comes when a placed manager is taken over but not when
    /// Instance makes one.
    /// </summary>
    public int Adoptions { get; private set; }
    protected override void OnExist() => Adoptions++;
}

public sealed class Steward : TempSingleton<Steward>;

public sealed partial class SingletonTests
{
    private readonly Bench bench = Benches.With(("Next", "<Box/>"));

    [Fact]
    public void A_manager_is_made_on_first_use_and_survives_scenes()
    {
        Purser purser = Purser.Instance;
        Assert.Equal($"(singleton) {typeof(Purser).FullName}", purser.Object.Name);
        bench.LoadScene("Next");
        Assert.Same(purser, Purser.Instance);
        Assert.Equal(0, purser.Adoptions);
    }

    [Fact]
    public void A_worker_makes_no_manager()
    {
        // The exception is caught on the worker, where it would otherwise end the process, and is
        // read after Join.
        Exception? refusal = null;
        Thread worker = new(() => refusal = Record.Exception(() => Purser.Instance));
        worker.Start();
        worker.Join();
        Assert.IsType<InvalidOperationException>(refusal);
        // The refusal leaves no trace: the main thread can still make the manager.
        Assert.NotNull(Purser.Instance);
    }

    [Fact]
    public void A_placed_manager_is_adopted_once()
    {
        Purser placed = bench.Stage.Create("placed").Add<Purser>();
        Assert.Same(placed, Purser.Instance);
        // A second use must not adopt it again, which the count of 1 confirms.
        _ = Purser.Instance;
        bench.LoadScene("Next");
        Assert.Same(placed, Purser.Instance);
        Assert.Equal(1, placed.Adoptions);
    }

    [Fact]
    public void Two_placed_managers_are_reported_and_the_first_serves()
    {
        Purser first = bench.Stage.Create("a").Add<Purser>();
        bench.Stage.Create("b").Add<Purser>();
        Assert.Same(first, Purser.Instance);
        // The extra manager causes one log entry and no exception.
        Assert.Contains("never be more than 1 singleton", Assert.Single(bench.Log).Text);
    }

    [Fact]
    public void A_destroyed_manager_stays_gone_in_its_game_only()
    {
        Purser.Instance.Object.Destroy();
        bench.Run(0.02f);
        // Once destroyed, it is not made again in the same game, so Instance can be null late in a
        // game's life.
        Assert.Null(Purser.Instance);
        Benches.With();
        Assert.NotNull(Purser.Instance);
    }

    [Fact]
    public void One_that_went_with_its_scene_unused_does_not_take_the_next_one_along()
    {
        // Instance is not read here, so this one is never adopted and goes with its scene.
        bench.Stage.Create("placed").Add<Purser>();
        bench.LoadScene("Next");
        Purser next = bench.Stage.Create("placed").Add<Purser>();
        Assert.Same(next, Purser.Instance);
        // Gives a delayed destruction the time to show itself before the second look.
        bench.Run(0.1f);
        Assert.Same(next, Purser.Instance);
    }

    [Fact]
    public void What_belongs_to_a_scene_is_found_there_and_never_made()
    {
        // Nothing is placed yet, and unlike a manager it is not made on demand.
        Assert.Null(Steward.Instance);
        Steward steward = bench.Stage.Create("a").Add<Steward>();
        Assert.Same(steward, Steward.Instance);
        bench.LoadScene("Next");
        Assert.Null(Steward.Instance);
    }
}
