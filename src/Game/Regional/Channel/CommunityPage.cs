namespace Orvane.Game.Regional.Channel;

public static class CommunityPage
{
    extension(Configuration)
    {
        /// <summary>The page of the game's community; a channel has its own.</summary>
        public static string GetDiscordLink()
        {
            if (Edition.Current.HasChannel) return BaseChannelSDK.Instance.officialUrl;
            IReadOnlyDictionary<string, string> pages = Configuration.Deployment.CommunityPages;
            return pages.GetValueOrDefault(LocalizationManager.Instance.CurrentServerLanguage, pages["en"]);
        }
    }
}
