/*
 * Names a design by kind and id together and says how many; the numbers start at 0.
 */
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Shared.Apis.Tools;

public sealed class SendDesignRequestApi : EngineToolRequestApi
{
    public OvsAdminDesignType OvsAdminDesignType { get; set; }
    public int DesignId { get; set; }
    public int Quantity { get; set; }
}
