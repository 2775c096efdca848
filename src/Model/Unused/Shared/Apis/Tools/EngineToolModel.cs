/*
 * Names a kind of BaseModel without adding members to it.
 */
namespace Orvane.Model.Shared.Apis.Tools;

public class EngineToolModel : BaseModel;
