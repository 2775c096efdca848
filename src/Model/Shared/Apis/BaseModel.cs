using Orvane.Model.Shared.Json;

namespace Orvane.Model.Shared.Apis;

/// <summary>A part of a JSON body.</summary>
public abstract class BaseModel : Jsonable;
