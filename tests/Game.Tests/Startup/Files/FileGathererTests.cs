using Orvane.Game.Home.Items;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Tests.Startup.Files;

public sealed class FileGathererTests
{
    private readonly Bench game = Benches.With();

    public FileGathererTests() => game.Do(() =>
    {
        SpriteContainer sprites = new();
        for (int id = 1; id < 9; id++) sprites.Records.Add(new() { SpriteId = id, SpriteKey = $"new/{id}", ImageFileId = 100 + id });
        SpriteManager.Instance.OnParsingDesignFromUnionContainer(new() { SpriteContainer = sprites });
    });

    [Theory]
    [InlineData(false, 101, 102, 50)]
    [InlineData(true, 101, 102, 103, 50)]
    public void Things_bring_the_files_of_what_they_are_made_of_and_when_opened_of_what_is_inside(bool withContent,
        params int[] expected) => game.Do(() =>
        {
            ItemManager.Instance.Read("""
            <ItemDesigns>
              <ItemDesign ItemDesignId="1" ImageSpriteId="1" SoundFileId="50" Ingredients="2x1" Content="item:3x1"/>
              <ItemDesign ItemDesignId="2" ImageSpriteId="2" Ingredients="1x1"/>
              <ItemDesign ItemDesignId="3" ImageSpriteId="3" Content="item:1x1"/>
            </ItemDesigns>
            """);
            HashSet<int> files = [];
            AssetDownloadHelper.ExtractFileIds(files, ItemManager.Instance.GetItemDesignByID(1), withContent);
            Assert.Equal(expected.Order(), files.Order());
        });

    [Fact]
    public void A_number_that_cannot_be_read_costs_only_itself() => game.Do(() =>
    {
        HashSet<int> files = [];
        AssetDownloadHelper.ExtractFileIds(files, new DivisionDesign { LogoSpriteId = 4, BannerSpriteIds = "5,six,7" });
        Assert.Equal([104, 105, 107], files.Order());
    });
}
