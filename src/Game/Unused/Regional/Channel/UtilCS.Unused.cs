using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Regional.Channel;

public static partial class UtilCS
{
    /// <summary>In upper case, other than the channel's.</summary>
    public static string MD5Encrypt32(string str) => Checksums.Md5Sum(str).ToUpperInvariant();
}
