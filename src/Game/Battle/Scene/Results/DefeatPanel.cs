namespace Orvane.Game.Battle.Scene.Results;

/// <summary>What the player has lost.</summary>
public sealed class DefeatPanel : Component
{
    public SceneObject defeatImage = null!;
    public Text defeatText = null!;

    public void ShowDefeat(string defeatMessage, bool showDefeatLosses) => Pending.Note();

    /// <summary>Minerals and gas lost in a story.</summary>
    public void ShowStoryLosses(int mMinerals, int mGas, int zero, int other, OvBattle? mBattle) => Pending.Note();
}
