/*
 * Reduces a design to id and name, for the list in GetDesignsResponseApi.
 */
namespace Orvane.Model.Shared.Apis.Tools;

public sealed class OvsAdminDesign : BaseModel
{
    public int Id { get; set; }
    public string Name { get; set; } = "";
}
