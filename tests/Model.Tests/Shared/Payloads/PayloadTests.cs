using Orvane.Model.Shared.BattleReports;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Payloads;

namespace Orvane.Model.Tests.Shared.Payloads;

public sealed partial class PayloadTests
{
    private static readonly BattleReportRequestApi payload = new()
    {
        battleReport = new BattleReport
        {
            battleOutcome = OutcomeType.AttackerWon,
            attackingShipReport = new()
                { shipName = "Lantern", roomReports = { [12] = new() { roomName = "Laser(12)", damageHp = 150.5 } } },
        },
        manualCommands = "<UserCommands/>",
        z = "99",
    };

    public PayloadTests() => _ = new TestWorld();

    [Fact]
    public void A_report_travels_in_one_letter_names_without_what_only_the_screen_shows()
    {
        string json = payload.ToJson().DecodeFromBase64String().DecryptEncryptedJSON();
        Assert.StartsWith("""{"battleReport":{"a":{"a":{"12":{"a":0,"b":0,"c":0,"d":0,"e":150.5,""", json);
        Assert.DoesNotContain("Laser", json);
        Assert.DoesNotContain("Lantern", json);
    }

    [Fact]
    public void Compressed_texts_come_back_and_plain_ones_are_left_alone()
    {
        Assert.Equal("Zürich",
            GZipHelper.DecompressToStringFromBase64String(GZipHelper.CompressToBase64String("Zürich"), out bool success));
        Assert.True(success);
        Assert.Equal("<a/>", GZipHelper.DecompressToStringFromBase64String("<a/>", out success));
        Assert.False(success);
    }
}
