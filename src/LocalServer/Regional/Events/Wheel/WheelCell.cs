namespace Orvane.LocalServer;

/// <summary>A place on a player's wheel, counted from 1, with its prize.</summary>
internal sealed record WheelCell(int Place, WheelPrize Prize, int Won)
{
    public int Left => Math.Max(0, Prize.Limit - Won);
    public int Weight => Left > 0 ? Prize.Weight : 0;

    public object Show() => new
    {
        PrizeWheelRewardDesignID = $"{Place}",
        RewardID = $"{Prize.WheelPrizeId}",
        Prize.RewardString,
        LimitRewardNum = $"{Prize.Limit}",
        RewardedNum = $"{Won}",
        Background = $"{Prize.Grade}",
    };
}
