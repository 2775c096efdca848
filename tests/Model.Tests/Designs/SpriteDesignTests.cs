/*
 * Checks the fixed borders of stretchable sprites, given as left, bottom, right, top: the 21 by 41
 * form keeps 10 + 10 and 20 + 20, so one pixel each way is left to stretch.
 */
using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Tests.Designs;

public sealed class SpriteDesignTests
{
    [Theory]
    [InlineData("AIFolderFrame", 90, 30, 30, 15, 30, 10)]
    [InlineData("galaxy_info_box", 90, 30, 60, 0, 10, 0)]
    [InlineData("formWithBackButton", 21, 41, 10, 20, 10, 20)]
    public void Frames_keep_their_edges_when_they_are_stretched(string key, int width, int height, int left,
        int bottom, int right, int top) =>
        Assert.Equal((left, bottom, right, top), new SpriteDesign { SpriteKey = key, Width = width, Height = height }.Borders);
}
