/*
 * Defines the messages with which a tool lists designs and sends one. GetDesignsRequestApi names a
 * type and gets back a list of ids and names; SendDesignRequestApi then names one design by type
 * and id, with a quantity. The empty base classes add no data and only group their children.
 */
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Shared.Apis.Tools;

/// <summary>The requests of the tools with which designs are tried out.</summary>
public class EngineToolRequestApi : BaseRequestApi;

public class EngineToolResponseApi : BaseResponseApi;

public class EngineToolModel : BaseModel;

public sealed class GetDesignsRequestApi : EngineToolRequestApi
{
    public OvsAdminDesignType OvsAdminDesignType { get; set; }
}

public sealed class GetDesignsResponseApi : EngineToolResponseApi
{
    public List<OvsAdminDesign> OvsAdminDesigns { get; set; } = [];
}

public sealed class SendDesignRequestApi : EngineToolRequestApi
{
    public OvsAdminDesignType OvsAdminDesignType { get; set; }
    public int DesignId { get; set; }
    public int Quantity { get; set; }
}

public sealed class SendDesignResponseApi : EngineToolResponseApi;

public sealed class OvsAdminDesign : BaseModel
{
    public int Id { get; set; }
    public string Name { get; set; } = "";
}

/// <summary>
/// Derives from BaseRequestApi directly, so code that handles EngineToolRequestApi doesn't match it
/// or its child.
/// </summary>
public class StatsRequestApi : BaseRequestApi;

public sealed class TestSharedModelRequestApi : StatsRequestApi
{
    public string TestString { get; set; } = "";
    public int TestNum { get; set; }
    public bool TestBool { get; set; }
    public double TestDouble { get; set; }
}
