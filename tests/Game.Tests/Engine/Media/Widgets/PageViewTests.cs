namespace Orvane.Game.Tests.Engine.Media.Widgets;

public sealed class PageViewTests
{
    private readonly Bench bench = Benches.With();

    [Fact]
    public void A_swing_of_a_third_turns_the_page()
    {
        PageViewScript pages = bench.Stage.Create("pages", bench.Stage.Create("canvas").Add<Canvas>().Object).Add<PageViewScript>();
        pages.Box.Extent = new(300, 100);
        SceneObject content = bench.Stage.Create("content", pages.Object);
        content.Add<Tiles>().Tile = new(300, 100);
        for (int i = 0; i < 5; i++) bench.Stage.Create("page", content);
        bench.Run(0.1f);
        pages.Scroll = new Vector2(99, 0);
        Assert.Equal(0, pages.ComputeCurrentPageIndex());
        pages.Scroll = new Vector2(101, 0);
        Assert.Equal(1, pages.ComputeCurrentPageIndex());
        List<int> told = [];
        pages.onPageViewChangedDelegate = told.Add;
        bench.Do(() => pages.ScrollToPage(3, animate: true, 0.15f));
        bench.Run(0.3f);
        Assert.Equal((600, 2), (pages.Scroll.X, pages.currentPageIndex));
        Assert.Equal([2], told);
        // The wheel stops at whole pages, too, however fast it turns.
        Vector2 middle = Vector2.Transform(pages.Box.Rect.Middle, pages.Box.ToScreen);
        foreach (float notches in new[] { -1f, 1, 1 })
        {
            bench.Stage.Pointer.Add(new(middle, Wheel: notches));
            bench.Run(0.2f);
        }
        Assert.Equal((300, 1), (pages.Scroll.X, pages.currentPageIndex));
        // Two fingers turn one page, sideways or down, however long they push, with pauses, and also where the game is slow.
        foreach ((PointerChange part, float frame) in
            new[] { (new PointerChange(middle, Aside: 0.5f), 0.08f), (new(middle, Wheel: -0.5f), 0.18f) })
        {
            int before = pages.currentPageIndex;
            for (int i = 1; i < 6; i++)
            {
                bench.Stage.Pointer.Add(part with { Aside = part.Aside * i, Wheel = part.Wheel * i });
                bench.Game.Tick(frame);
                bench.Game.Tick(frame);
            }
            Assert.Equal(before + 1, pages.currentPageIndex);
            bench.Run(0.4f);
        }
    }
}
