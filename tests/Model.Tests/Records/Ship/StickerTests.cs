using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Wire;

namespace Orvane.Model.Tests.Records.Ship;

public sealed class StickerTests
{
    [Theory]
    [InlineData("12@-3.5--4-2", 12, -3.5f, -4, 2)]
    [InlineData("12@1-2", 12, 1, 2, 1)]
    [InlineData("12 @ 1 - 2 - 9", 12, 1, 2, 5)]
    public void A_sticker_has_a_place_and_a_size(string text, int design, float x, float y, float scale)
    {
        OvSticker sticker = OvSticker.Parse(text).Single();
        Assert.Equal((design, x, y, scale), (sticker.itemDesignId, sticker.xPos, sticker.yPos, sticker.Scale));
    }

    [Fact]
    public void A_tiny_offset_does_not_make_the_ship_unreadable()
    {
        OvShip ship = new()
            { UsedStickers = [new() { itemDesignId = 1, xPos = -0.00001f, yPos = 123.4567f }, new() { itemDesignId = 2, Scale = 0.5f }] };
        OvShip read = OvObject.Deserialize<OvShip>(ship.Serialize())!;
        Assert.Equal([(-0.00001f, 123.4567f), (0f, 0f)], read.UsedStickers.Select(sticker => (sticker.xPos, sticker.yPos)));
    }

    [Theory]
    [InlineData("12")]
    [InlineData("12@1")]
    [InlineData("12@1-x")]
    [InlineData("12@1-2|")]
    public void A_broken_sticker_fails_the_ship_and_says_so(string text) =>
        Assert.Contains("StickerString",
            Assert.Throws<WireException>(() => OvObject.Deserialize<OvShip>($"<Ship ShipId=\"7\" StickerString=\"{text}\"/>")).Message);
}
