using Orvane.Model.Designs.Pictures;
using Orvane.Model.Shared.Wire;

namespace Orvane.Model.Tests.Shared.Wire;

public sealed class LinkTests
{
    [Fact]
    public void A_link_is_looked_up_again_when_the_id_changed_or_nothing_was_found()
    {
        Dictionary<int, SpriteDesign> sprites = [];
        int asked = 0;
        SpriteDesign? Find(int id)
        {
            asked++;
            return sprites.GetValueOrDefault(id);
        }
        Link<SpriteDesign> link = new();

        Assert.Null(link.Get(1, Find));
        sprites[1] = new SpriteDesign { SpriteId = 1 };
        sprites[2] = new SpriteDesign { SpriteId = 2 };
        Assert.Same(sprites[1], link.Get(1, Find));
        Assert.Same(sprites[1], link.Get(1, Find));
        Assert.Equal(2, asked);
        Assert.Same(sprites[2], link.Get(2, Find));
        Assert.Null(link.Get(3, Find));
    }

    [Fact]
    public void A_text_is_parsed_once_and_again_after_it_was_set()
    {
        Parsed<List<int>> parsed = new(null);
        Assert.Empty(parsed.Get(IdList.Parse));

        parsed.Text = "1,2";
        List<int> first = parsed.Get(IdList.Parse);
        Assert.Equal([1, 2], first);
        Assert.Same(first, parsed.Get(IdList.Parse));

        parsed.Text = "3";
        Assert.Equal([3], parsed.Get(IdList.Parse));
    }
}
