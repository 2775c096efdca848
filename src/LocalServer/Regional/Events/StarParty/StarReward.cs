namespace Orvane.LocalServer;

/// <summary>What can be wished for at the star party. At the last places there is a choice.</summary>
public sealed class StarReward : OvObject
{
    /// <summary>The id of its element, and two digits for its place.</summary>
    [Wire] public int StarRewardId { get; set; }

    [Wire] public string RewardString { get; set; } = "";

    /// <summary>The price of the wish, in stars.</summary>
    [Wire] public int Stars { get; set; }

    public int Element => StarRewardId / 100;
    public int Place => StarRewardId % 100;
}
