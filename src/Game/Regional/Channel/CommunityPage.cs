namespace Orvane.Game.Regional.Channel;

public static class CommunityPage
{
    extension(Configuration)
    {
        /// <summary>The page of the game's community; the regional edition has the one of its channel.</summary>
        public static string GetDiscordLink()
        {
            if (Configuration.isChinaBuild) return BaseChannelSDK.Instance.officialUrl;
            IReadOnlyDictionary<string, string> pages = Configuration.Deployment.CommunityPages;
            return pages.GetValueOrDefault(LocalizationManager.Instance.CurrentServerLanguage, pages["en"]);
        }
    }
}
