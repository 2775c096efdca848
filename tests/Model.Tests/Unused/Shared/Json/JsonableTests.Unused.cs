/*
 * Pins the JSON form of XML: attributes get "@", text beside them becomes "#text", and an empty
 * element becomes null.
 */
using Orvane.Model.Shared.Json;

namespace Orvane.Model.Tests.Shared.Json;

public sealed partial class JsonableTests
{
    [Fact]
    public void Turns_elements_into_objects_and_repeated_ones_into_arrays() =>
        Assert.Equal(
            """{"a":{"@id":"1","b":["x",null],"c":{"@d":"2","#text":"y"}}}""",
            Jsonable.XmlToJson("""<a id="1"><b>x</b><b/><c d="2">y</c></a>""").ToJsonString());
}
