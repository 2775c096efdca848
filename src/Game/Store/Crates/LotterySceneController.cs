namespace Orvane.Game.Store.Crates;

/// <summary>The scene in which a card is scratched. The card and what is under it are set before it is entered.</summary>
public sealed class LotterySceneController : TempSingleton<LotterySceneController>
{
    private static readonly PerRun<OvMainItem?> card = new();
    private static readonly PerRun<OvResourceGroup?> reward = new();

    public static OvMainItem? LotteryOvItem { get => card.Value; set => card.Value = value; }

    /// <summary>None when the player loses.</summary>
    public static OvResourceGroup? lotteryRewardItem { get => reward.Value; set => reward.Value = value; }
}
