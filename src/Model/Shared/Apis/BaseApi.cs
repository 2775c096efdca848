using Orvane.Model.Shared.Json;

namespace Orvane.Model.Shared.Apis;

/// <summary>The body of a JSON request or of its answer.</summary>
public abstract class BaseApi : Jsonable;
