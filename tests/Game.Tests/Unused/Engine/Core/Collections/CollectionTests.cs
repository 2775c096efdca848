using Orvane.Game.Engine.Core.Collections;

namespace Orvane.Game.Tests.Engine.Core.Collections;

public sealed class PooledCell : Component, IPoolItem
{
    public string ItemIdentifier { get; set; } = "";
}

public sealed class Branch(string name, params Branch[] below) : GenericTree<Branch>
{
    public string Name => name;

    public static Branch Tree()
    {
        Branch root = new("root");
        foreach (Branch branch in new Branch[] { new("a", new Branch("d")), new("b") }) root.AddChild(branch.Grow());
        return root;
    }

    private Branch Grow()
    {
        foreach (Branch branch in below) AddChild(branch.Grow());
        return this;
    }
}

public sealed class CollectionTests
{
    [Fact]
    public void Trees_are_walked_by_branch_or_by_level()
    {
        List<string> seen = [];
        Branch.Tree().TraverseDFS(node => seen.Add($"{node.Name}{node.depth}"));
        Assert.Equal(["root0", "a1", "d2", "b1"], seen);

        seen.Clear();
        Branch.Tree().TraverseBFS(node => seen.Add($"{node.parent?.Name}>{node.Name}{node.depth}"));
        Assert.Equal([">root0", "root>a1", "root>b1", "a>d2"], seen);
    }

    [Fact]
    public void A_pool_hands_out_what_came_back_but_only_once_and_for_its_own_template()
    {
        Bench bench = Benches.With(("Row", "<PooledCell/>"), ("Header", "<PooledCell/>"));
        using SceneObjectPool<PooledCell> pool = new(bench.Stage.Create("list"));
        Template row = bench.Stage.Templates.Get("Row");
        PooledCell first = pool.GetNext(row);
        pool.Return(first);
        pool.Return(first);
        Assert.False(first.Object.Active);
        Assert.NotSame(first, pool.GetNext(bench.Stage.Templates.Get("Header")));
        Assert.Same(first, pool.GetNext(row));
        Assert.True(first.Object.Active);
        PooledCell last = pool.GetNext(row);
        Assert.NotSame(first, last);
        pool.Return(first);
        pool.Return(last);
        Assert.Same(first, pool.GetNext(row));
    }
}
