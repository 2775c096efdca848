using System.Text.Json;
using Orvane.Model.Shared.Apis;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Json;

namespace Orvane.Model.Tests.Shared.Json;

public sealed partial class JsonableTests
{
    private sealed class Answer : BaseApi
    {
        public ErrorCode ErrorCode { get; set; }
        public int count;
        public bool Done { get; set; }
        public MessageType Kind { get; set; }
        public Dictionary<int, int> Draws { get; set; } = [];
        public string? Note { get; set; }
    }

    [Fact]
    public void Writes_enumerations_as_numbers_except_those_that_travel_by_name()
    {
        string json = new Answer { ErrorCode = ErrorCode.Warning, Kind = MessageType.Alliance, Draws = { [5] = 2 } }.ToJson();

        Assert.Contains("\"ErrorCode\":200", json, StringComparison.Ordinal);
        Assert.Contains("\"Kind\":\"Alliance\"", json, StringComparison.Ordinal);
        Assert.Contains("\"Draws\":{\"5\":2}", json, StringComparison.Ordinal);
        Assert.Contains("\"Note\":null", json, StringComparison.Ordinal);
    }

    [Fact]
    public void Reads_what_others_write()
    {
        Answer answer = Jsonable.FromJson<Answer>("""
            {"COUNT":"12","done":"True","errorCode":"Warning","Kind":"New","Draws":{"5":2},"Note":7.50,"Unknown":{}}
            """);

        Assert.Equal((12, true, ErrorCode.Warning, MessageType.Public, 2, "7.50"),
            (answer.count, answer.Done, answer.ErrorCode, answer.Kind, answer.Draws[5], answer.Note));
        Assert.Throws<JsonException>(() => Jsonable.FromJson<Answer>("null"));
        Assert.Throws<JsonException>(() => Jsonable.FromJson<Answer>("""{"count":"many"}"""));
    }
}
