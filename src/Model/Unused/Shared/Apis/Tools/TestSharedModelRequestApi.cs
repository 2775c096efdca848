/*
 * Holds a string, an int, a bool and a double, so one request covers four basic types.
 */
namespace Orvane.Model.Shared.Apis.Tools;

public sealed class TestSharedModelRequestApi : StatsRequestApi
{
    public string TestString { get; set; } = "";
    public int TestNum { get; set; }
    public bool TestBool { get; set; }
    public double TestDouble { get; set; }
}
