namespace Orvane.Model.Shared.Apis.Tools;

/// <summary>A request of the tools with which designs are tried out.</summary>
public class EngineToolRequestApi : BaseRequestApi;
