namespace Orvane.Game.Galaxy.Display;

public sealed partial class ExplorationFinds
{
    public OvResourceGroup[] testExplorationRewards = [];

    /// <summary>For trying out the display: shows gifts that nobody has found.</summary>
    public void TestCollectExplorationGift()
    {
        if (testExplorationRewards.Length == 0) return;
        ShowFound(testExplorationRewards);
        testExplorationRewards = [];
    }
}
