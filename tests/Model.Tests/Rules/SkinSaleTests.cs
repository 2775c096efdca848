using Orvane.Model.Designs.Skins;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Rules;

public sealed class SkinSaleTests
{
    private const int WonOnly = 2;

    [Theory]
    [InlineData(0, MissionDesignStatus.Published, true)]
    [InlineData(WonOnly, MissionDesignStatus.Published, false)]
    [InlineData(0, MissionDesignStatus.Draft, false)]
    public void Only_published_sets_that_can_be_bought_are_for_sale(int flags, MissionDesignStatus approval, bool isForSale) =>
        Assert.Equal(isForSale, new SkinSet { Flags = flags, ApprovalFlags = approval }.IsForSale());
}
