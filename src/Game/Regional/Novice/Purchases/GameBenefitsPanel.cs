using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>Leads to what the player's channel gives its own players.</summary>
public sealed class GameBenefitsPanel : Component
{
    public void OnTapTapGameBenefitsClick()
    {
        if (ActivityManager.Instance.gameBenefitsInfo?.Msg?.url is { Length: > 0 } page) WebPages.Open(page);
    }
}
