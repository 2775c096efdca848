using Orvane.Model.Shared.Apis.Designs;

namespace Orvane.Model.Tests.Shared.Apis;

public sealed class DesignVersionsTests
{
    [Fact]
    public void Versions_are_asked_for_in_order_with_their_zeros()
    {
        ListAllDynamicDesignsApi versions = new() { LanguageKey = "fr&x=1", ListItemDesignVersion = 3, ListAllTaskDesignVersion = 7 };
        Assert.Equal("?LanguageKey=fr%26x%3D1&ListItemDesignVersion=3&ListAllPromotionDesignVersion=0&ListAllTaskDesignVersion=7",
            versions.ToQueryString());
        Assert.Equal(10, versions.GetVersionTotal());
        Assert.StartsWith("""{"ListItemDesignVersion":3,"ListAllPromotionDesignVersion":0,"ListAllTaskDesignVersion":7,"LanguageKey":""",
            versions.ToJson());
    }

    [Fact]
    public void New_skin_sets_alone_are_worth_a_download()
    {
        Assert.Equal(1, new ListAllStaticDesignsApi { ListSkinSetVersion = 1 }.GetVersionTotal());
        Assert.EndsWith("&ListSkinSetVersion=1", new ListAllStaticDesignsApi { ListSkinSetVersion = 1 }.ToQueryString());
        Assert.EndsWith("&ListSkinVersion=0", new ListAllDesignsApi { ListSkinSetVersion = 1 }.ToQueryString());
    }
}
