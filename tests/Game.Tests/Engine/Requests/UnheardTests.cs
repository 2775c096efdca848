/*
 * Checks that a message is stored for another try unless the server has finally refused it: a
 * refusal marked NotKept, or a failure that is no refusal, keeps the text.
 */
namespace Orvane.Game.Tests.Engine.Requests;

public sealed class UnheardTests
{
    [Theory]
    [InlineData(true, ErrorCode.NoError, false)]
    [InlineData(true, ErrorCode.NotKept, true)]
    [InlineData(false, ErrorCode.NoError, true)]
    public void What_the_server_could_not_keep_just_now_is_told_again(bool isRefusal, ErrorCode code, bool isKept)
    {
        Bench game = Benches.Shipped();
        game.Do(() => Unheard.Keep("news", "won")(new OvServerMessage("No.", code) { IsRefusal = isRefusal }));
        Assert.Equal(isKept ? "won" : "", game.Stage.Platform.Prefs.GetText("news"));
    }
}
