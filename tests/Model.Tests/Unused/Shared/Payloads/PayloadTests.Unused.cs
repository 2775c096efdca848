/*
 * Checks that a battle report request survives the way from game to server enciphered, and that a
 * decoy is rejected on reading.
 */
using System.Security.Cryptography;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Payloads;

namespace Orvane.Model.Tests.Shared.Payloads;

public sealed partial class PayloadTests
{
    [Fact]
    public void The_server_reads_what_the_game_enciphered_even_from_a_form()
    {
        string text = payload.ToJson();
        // The text is Base64, so it is decoded first; otherwise the check would pass even without
        // a cipher.
        Assert.DoesNotContain("UserCommands", text.DecodeFromBase64String());

        // Form decoding turns "+" into a space, which the reader has to undo before deciphering.
        BattleReportRequestApi read = BattleReportRequestApi.FromJson(text.Replace('+', ' '));
        Assert.Equal(("<UserCommands/>", "99", OutcomeType.AttackerWon), (read.manualCommands, read.z, read.battleReport!.battleOutcome));
        Assert.Equal(150.5, read.battleReport.attackingShipReport.roomReports[12].damageHp);
    }

    [Fact]
    public void A_decoy_cannot_be_read() =>
        Assert.Throws<CryptographicException>(() => BattleReportRequestApi.FromJson(payload.ToFakeJson()));
}
