using Orvane.Model.Shared.Json;

namespace Orvane.Model.Shared.Apis.Users;

/// <summary>How often a player drew from each crew draw.</summary>
public sealed class CrewDraws : Jsonable
{
    public Dictionary<int, int> Draws { get; set; } = [];

    public string ToJsonString() => ToJson();

    public static CrewDraws FromJson(string text) => FromJson<CrewDraws>(text);
}
