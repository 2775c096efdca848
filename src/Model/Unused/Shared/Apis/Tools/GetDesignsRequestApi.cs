/*
 * Asks for the designs of one kind, None until it is set.
 */
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Shared.Apis.Tools;

public sealed class GetDesignsRequestApi : EngineToolRequestApi
{
    public OvsAdminDesignType OvsAdminDesignType { get; set; }
}
