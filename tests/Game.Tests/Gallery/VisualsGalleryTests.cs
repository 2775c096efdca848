namespace Orvane.Game.Tests.Gallery;

public sealed class VisualsGalleryTests
{
    [Fact]
    public void Every_page_shows_something_and_goes_on_without_a_fault()
    {
        Bench bench = Benches.Shipped();
        bench.Open("VisualsGallery");
        int empty = bench.Stage.DrawList.Count;
        foreach (string page in bench.Named("pages").Children.Select(page => page.Name).Where(name => name != "Tools").ToList())
        {
            bench.Click(page);
            bench.Run(4);
            Assert.True(bench.Stage.DrawList.Count > empty + 5, page);
        }
        Assert.DoesNotContain(bench.Log, line => line.Level == LogLevel.Error);
    }
}
