namespace Orvane.Game.Engine.Shared;

/// <summary>The numbers with which a request shows that it comes from the game.</summary>
public sealed partial class SharedManager
{
    public int ChecksumPasswordWithString(string dataString, bool useNewChecksum = false) => Pending.Noted(0);

    public int TimeCheckSum(DateTime time) => time.Minute * time.Second;
}
