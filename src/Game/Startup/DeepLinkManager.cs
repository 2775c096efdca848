using System.Collections;
using Orvane.Game.Home.Scene.Visit;
using Orvane.Game.Startup.Files;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Startup;

/// <summary>Links from outside that open a screen of the game, or bring what was bought in a web store.</summary>
public sealed class DeepLinkManager : SingletonManager<DeepLinkManager>, IOutlivesPlayer
{
    private const string StoreHost = "pley_entitlement";

    /// <summary>The last link.</summary>
    public string deeplinkURL = "[none]";

    /// <summary>The link came while the game started: the home scene follows it when it is ready.</summary>
    public bool checkDeepLink;

    public void OnDeepLinkActivated(string url)
    {
        if (url.Length == 0) return;
        deeplinkURL = url;
        // Before the first scene the game has only been launched.
        if (GameController.CurrentScene is GameSceneName.LoadingScene or GameSceneName.Unknown) checkDeepLink = true;
        else if (GameController.CurrentScene == GameSceneName.MainScene) VisitPrompts.Instance?.CheckDeepLink();
        ProcessPleyDeepLink(url);
    }

    /// <summary>The purchase stands behind the first equals sign of the query.</summary>
    public void ProcessPleyDeepLink(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out Uri? link) || link.Host != StoreHost) return;
        if (link.Query.Split('=') is [_, { Length: > 0 } id, ..]) Run(ClaimEntitlementRewards(id));
    }

    private static IEnumerator ClaimEntitlementRewards(string id)
    {
        while (GameController.CurrentScene is GameSceneName.LoadingScene or GameSceneName.IntroScene or GameSceneName.Unknown)
            yield return Yielders.Get(1);
        Configuration.pleyEntitlementId = id;
        PurchaseManager.Instance.ClaimPleyPurchase(id, static claimed =>
        {
            if (!claimed.Succeeded)
            {
                AlertController.ShowError(claimed.Message);
                return;
            }
            List<OvResourceGroup> rewards = claimed.Value;
            AlertController.StartAssetDownload(AssetDownloadHelper.FilesOf(rewards), 20, null,
                _ => AssetsLoaded(rewards), showBlackOverlay: true);
        });
    }

    /// <summary>Shows what the player has got, even if its pictures couldn't be fetched.</summary>
    private static void AssetsLoaded(List<OvResourceGroup> rewards) =>
        AlertController.ShowRewardsAlert("Rewards Claimed!".Translate(), "You have received the following rewards:".Translate(), rewards);
}
