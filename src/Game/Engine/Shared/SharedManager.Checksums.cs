using Orvane.Model.Rules;

namespace Orvane.Game.Engine.Shared;

/// <summary>The numbers with which a request shows that it comes from the game.</summary>
public sealed partial class SharedManager
{
    public int ChecksumPasswordWithString(string dataString, bool useNewChecksum = false) => 
        Checksums.OfToken(dataString, Configuration.Deployment.Keys, useNewChecksum);

    public int TimeCheckSum(DateTime time) => Checksums.OfTime(time);
}
