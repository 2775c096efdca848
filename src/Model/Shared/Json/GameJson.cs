using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Orvane.Model.Shared.Json;

/// <summary>
/// The one way in which the game reads and writes JSON. Read is what people and servers usually write: names in any case,
/// numbers and booleans also as texts, texts also as numbers, enumerations by number or name, unknown names skipped. Written
/// are plain numbers without any layout; an enumeration that travels by name says so with <see cref="EnumNameConverter{T}"/>.
/// </summary>
public static class GameJson
{
    public static readonly JsonSerializerOptions Options = Build();

    private static JsonSerializerOptions Build()
    {
        JsonSerializerOptions options = new()
        {
            TypeInfoResolver =
                new DefaultJsonTypeInfoResolver { Modifiers = { RecordJson.KeepMarked, RecordJson.PassNulls, RecordJson.DropLinks } },
            PropertyNameCaseInsensitive = true,
            IncludeFields = true,
            NumberHandling = JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.AllowNamedFloatingPointLiterals,
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            Converters = { new TextConverter(), new BooleanConverter(), new EnumConverter(), new ColorConverter() },
        };
        options.MakeReadOnly();
        return options;
    }
}
