/*
 * Evaluates a condition on a battle report of the earlier form and pins the short keys it is
 * serialized with.
 */
using System.Text.Json;
using Orvane.Model.Shared.BattleReports;

namespace Orvane.Model.Tests.Shared.BattleReports;

public sealed partial class BattleReportTests
{
    [Fact]
    public void Conditions_of_the_earlier_form_mean_the_same()
    {
        OldBattleReport old = new() { attackingShipReport = new() { hullDamage = 101, roomReports = { [10] = new() { roomType = 1 } } } };

        // One room has type 1 and no missiles are set, so the hull damage of 101 accounts for the
        // other 2 and isn't added raw.
        Assert.Equal(3, old.EvalInt("friendlyhulldamage + count(friendlyroomsoftype:1) + friendlymissilesdeployed"));
        string json = JsonSerializer.Serialize(old);
        Assert.StartsWith("""{"a":{"shipId":0,"a":{"10":{"a":1,""", json);
        Assert.EndsWith(""","c":{},"d":{},"e":0,"f":0}""", json);
    }
}
