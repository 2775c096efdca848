/*
 * Checks that the reply scanner limits how deeply elements may nest without limiting how many may
 * stand side by side.
 */
using System.Xml;

namespace Orvane.Game.Tests.Engine.Requests;

public sealed class NestingTests
{
    [Fact]
    public void A_reply_that_is_nested_without_end_is_refused_at_once()
    {
        // Deep enough that the scanner must refuse with an XmlException.
        const int Depth = 40_000;
        string text = string.Concat(
            ["<Reply>", .. Enumerable.Repeat("<Tasks a='1'>", Depth), .. Enumerable.Repeat("</Tasks>", Depth), "</Reply>"]);
        Assert.Contains("nested", Assert.Throws<XmlException>(() => new ReplyScanner().On("Tasks", static _ => { }).Scan(text)).Message);
    }

    /// <summary>
    /// The rows hide angle brackets in attribute values, a comment and CDATA, where they open or
    /// close nothing. Miscounting them would let the depth grow over 500 siblings or change the
    /// count.
    /// </summary>
    [Theory]
    [InlineData("<Task a=\"1>2\"/>")]
    [InlineData("<Task a='\"/>'></Task>")]
    [InlineData("<!-- <Task> --><Task/>")]
    [InlineData("<Task><![CDATA[<Task>]]></Task>")]
    public void However_many_stand_side_by_side_they_are_read(string task)
    {
        int count = 0;
        new ReplyScanner().On("Task", _ => count++)
            .Scan($"<?xml version=\"1.0\"?><Reply>{string.Concat(Enumerable.Repeat(task, 500))}</Reply>");
        Assert.Equal(500, count);
    }
}
