using System.Text.Json;
using System.Xml.Linq;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Wire;

namespace Orvane.ServerTests;

/// <summary>What a player's game may send, honest or not.</summary>
internal static class Requests
{
    private static readonly HttpClient web = new() { Timeout = Bench.LongestAnswer };

    /// <summary>What is refused is told in a sentence and changes nothing; everything else changes something.</summary>
    public static XElement Expect(this Player player, string? refusal, string path, params (string, object)[] values)
    {
        string before = player.Everything();
        XElement reply = player.Ask(path, values);
        Assert.Equal(refusal, reply.Refusal());
        Assert.Equal(refusal != null, before == player.Everything());
        return reply;
    }

    /// <summary>The reply of a service that speaks JSON.</summary>
    public static JsonElement AskRegion(this Player player, string path, object argument) =>
        JsonDocument.Parse(player.Read($"{path}?argument={argument}&accessToken={player.Token}", null)).RootElement;

    public static string Read(this Player player, string pathAndQuery, HttpContent? body)
    {
        using HttpResponseMessage reply = web.PostAsync(player.Address + pathAndQuery, body).Result;
        return reply.Content.ReadAsStringAsync().Result;
    }

    private static string Everything(this Player player) => string.Join('\n', ((IEnumerable<OvObject>)
        [player.Get<OvUser>(), player.Get<OvShip>(), .. player.All<OvMainRoom>(), .. player.All<OvMainItem>(),
            .. player.All<OvMainCharacter>(), .. player.All<OvBattle>(), .. player.All<Vote>()])
        .Select(record => record.Serialize()));
}
