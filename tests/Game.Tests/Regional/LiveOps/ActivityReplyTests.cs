/*
 * Feeds raw answers to ActivityReplies.Read and checks which become a value and which a message.
 */
using Orvane.Game.Regional.Events.Theme;
using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Tests.Regional.LiveOps;

public sealed class ActivityReplyTests
{
    /// <summary>
    /// Code must be the number 1; the text "1" counts as a refusal, and its Msg is passed on as raw
    /// text. A yes whose Msg has the wrong shape becomes a parse error.
    /// </summary>
    [Theory]
    [InlineData("""{"Code":1,"Msg":{"state":"2"}}""", "2", "")]
    [InlineData("""{"Code":0,"Msg":"You have had this already."}""", null, "You have had this already.")]
    [InlineData("""{"Code":"1","Msg":{"state":"2"}}""", null, """{"state":"2"}""")]
    [InlineData("""{"Code":1,"Msg":"not a state"}""", null, "An XML Parse error has occurred. Please try again.")]
    [InlineData("<html>", null, "")]
    public void Only_the_number_one_means_yes(string text, string? state, string message)
    {
        _ = Benches.With();
        Outcome<ThemeDailyOfferInfo> reply = ActivityReplies.Read<ThemeDailyOfferInfo>(new Outcome<string>(text));
        Assert.Equal((state, message), (reply.Value?.Msg?.state, reply.Message));
    }
}
