using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvane.Game.Engine.Core.Library;

/// <summary>The base of the records that the maker's sign-in service sends. What holds nothing is left out.</summary>
public abstract partial class Jsonable
{
    internal static JsonSerializerOptions Options { get; } = new()
    {
        IncludeFields = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        ReferenceHandler = ReferenceHandler.IgnoreCycles,
    };
}
