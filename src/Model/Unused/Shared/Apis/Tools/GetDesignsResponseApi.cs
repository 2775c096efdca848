/*
 * Carries the answer as a list that starts empty, not null.
 */
namespace Orvane.Model.Shared.Apis.Tools;

public sealed class GetDesignsResponseApi : EngineToolResponseApi
{
    public List<OvsAdminDesign> OvsAdminDesigns { get; set; } = [];
}
