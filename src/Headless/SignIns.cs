using System.Xml.Linq;
using Orvane.LocalServer;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Apis.Users;

namespace Orvane.Headless;

/// <summary>Players who were away, and come back without their game.</summary>
public static class SignIns
{
    /// <summary>The reply to a sign-in from another device, which the player trusts.</summary>
    public static XElement ComeBack(this Player player)
    {
        string key = $"{Guid.NewGuid()}";
        player.Save(new Device { DeviceId = World.IdOf(key) });
        return player.ComeBack(key);
    }

    /// <summary>The same from a device that the server knows.</summary>
    public static XElement ComeBack(this Player player, string key)
    {
        ChecksumKeys keys = new();
        AndroidDeviceLoginRequestApi login = new() { DeviceKey = key, ClientDateTime = player.Now };
        login.Checksum = Checksums.OfText($"{key}{login.ClientDateTime:s}{login.DeviceType}{keys.Key}", keys, useNewChecksum: true);
        using StringContent body = new(login.ToJson());
        XElement reply = player.Post("/UserService/DeviceLogin16", body);
        player.SignInElsewhere();
        return reply;
    }
}
