using System.Xml.Linq;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Records;
using Orvane.Model.Shared.Wire;

namespace Orvane.ServerTests;

internal static class Requests
{
    /// <summary>What is refused is told in a sentence and changes nothing; everything else changes something.</summary>
    public static XElement Expect(this Player player, string? refusal, string path, params (string, object)[] values)
    {
        string before = player.Everything();
        XElement reply = player.Ask(path, values);
        Assert.Equal(refusal, (string?)reply.Attribute("errorMessage"));
        Assert.Equal(refusal != null, before == player.Everything());
        return reply;
    }

    private static string Everything(this Player player) => string.Join('\n', ((IEnumerable<OvObject>)
        [player.Get<OvUser>(), player.Get<OvShip>(), .. player.All<OvMainRoom>(), .. player.All<OvMainItem>(), .. player.All<OvMainCharacter>(), .. player.All<OvBattle>(), .. player.All<Vote>()])
        .Select(record => record.Serialize()));
}
