using Orvane.Game.Net.Transport;

namespace Orvane.Game.Store.Visitors.Merchants;

/// <summary>A merchant's ship from nearby: the hull fades and shows what is in the hold.</summary>
public abstract class MerchantPanel : MenuPanel
{
    protected Image interior = null!, exterior = null!;
    private Text txtRenewTimer = null!;

    /// <summary>The player has seen enough for today.</summary>
    public bool IsDismissed { get; private set; }

    protected static LiveOps Offers => SettingsManager.Instance.liveOps;

    /// <summary>The hold is filled anew at the same hour of each day.</summary>
    private static int SecondsToRenewal
    {
        get
        {
            double gone = (My.Now - Offers.NewsUpdateDate).TotalDays;
            return (int)TimeSpan.FromDays(Math.Floor(gone) + 1 - gone).TotalSeconds;
        }
    }

    public override void ShowMenu()
    {
        const float OpeningSeconds = 1;
        base.ShowMenu();
        exterior.Object.Fade(0, OpeningSeconds).With(Ease.In);
        Follow(static () => SecondsToRenewal, left =>
        {
            txtRenewTimer.Value = $"{"Next in".Translate()} {SharedManager.Instance.ConvertTimeToString(left)}";
            SettingsManager.Instance.AskForNewDay();
        });
    }

    public void DismissButtonClicked()
    {
        IsDismissed = true;
        CloseMenu();
    }
}
