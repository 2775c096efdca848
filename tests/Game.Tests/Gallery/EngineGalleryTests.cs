namespace Orvane.Game.Tests.Gallery;

public sealed class EngineGalleryTests
{
    public static IEnumerable<TheoryDataRow<string>> Pieces =>
        Open().Named("pieces").Children.Select(piece => new TheoryDataRow<string>(piece.Name));

    [Theory]
    [MemberData(nameof(Pieces))]
    public void Every_piece_opens(string piece)
    {
        Bench bench = Open();
        int before = bench.Stage.DrawList.Count;
        bench.Click(piece);
        bench.Run(0.5f);
        Assert.NotEqual(before, bench.Stage.DrawList.Count);
        Assert.DoesNotContain(bench.Log, line => line.Level == LogLevel.Error);
    }

    private static Bench Open()
    {
        Bench bench = Benches.Shipped();
        bench.Open("EngineGallery");
        return bench;
    }
}
