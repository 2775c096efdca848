using System.Globalization;
using Orvane.Game.Net.Transport;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>
/// What the operator's services want to see beside the values of a request:
/// when it was made, by which device, and that nobody has changed it.
/// </summary>
/// <param name="word">That of the request, see <see cref="OperatorWords"/>.</param>
/// <param name="account">A phone number.</param>
/// <param name="values">What else the request says.</param>
internal sealed class OperatorSign(string word, string account, params string[] values)
{
    public string Time { get; } = Now();

    public string Device { get; } = DeviceKeyHelper.GetDeviceKey();
    public string Store { get; } = $"{BaseChannelSDK.Instance.GetPlatformType()}";
    public string Sign => Checksums.Md5Sum(word + account + Time + string.Concat(values));
    public string DeviceSign => Checksums.Md5Sum(word + account + Time + Device + Store);

    /// <summary>In seconds of the device's clock since the year 1.</summary>
    public static string Now() =>
        (GameRun.Current.Time.GetLocalNow().Ticks / TimeSpan.TicksPerSecond).ToString(CultureInfo.InvariantCulture);
}
