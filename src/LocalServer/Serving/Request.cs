using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Xml;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.WebUtilities;
using Microsoft.Extensions.Primitives;
using Orvane.Model.Shared.Json;
using Orvane.Model.Shared.Payloads;

namespace Orvane.LocalServer;

/// <summary>What was asked: a path with values, which stand in the query, in a form or in a JSON object. The query counts first.</summary>
internal sealed class Request(string path, IQueryCollection query, string body, string language = Phrasebooks.English)
{
    private Dictionary<string, string>? sent;
    private object? contract;

    public string Path { get; } = path;

    /// <summary>By which the game asks again when it has heard no answer; empty for what changes nothing.</summary>
    public string Number { get; init; } = "";

    /// <summary>The language of the game that asks.</summary>
    public string Language
    {
        get
        {
            try
            {
                return this["languageKey"] ?? language;
            }
            catch (Refusal)
            {
                // That it can't be read is told in some language, too.
                return language;
            }
        }
    }

    /// <summary>Reads all that was sent along, for an answer that takes it as one contract.</summary>
    public object Read(Type type) => contract ??=
        Parse(() => JsonSerializer.Deserialize(JsonOf(type), type, GameJson.Options) ?? throw new JsonException("Nothing was sent."));

    /// <summary>Reads the value, and refuses texts that are too long or can't be kept.</summary>
    public object Read(Type type, int longestText) => Parse(() =>
    {
        Utf8JsonReader json = new(Encoding.UTF8.GetBytes(JsonOf(type)));
        string name = "";
        while (json.Read())
        {
            if (json.TokenType == JsonTokenType.PropertyName) name = json.GetString()!;
            else if (json.TokenType == JsonTokenType.String && Checked(name, json.GetString())!.Length > longestText)
                throw new Refusal($"'{name}' is too long.");
        }
        return Read(type);
    });

    /// <summary>The value of that name in any letter case; null when it wasn't sent.</summary>
    public string? this[string name] => Checked(name,
        query.TryGetValue(name, out StringValues value) ? value.ToString() : (sent ??= ReadBody()).GetValueOrDefault(name));

    /// <summary>The contract's text. Some contracts travel enciphered.</summary>
    private string JsonOf(Type type) => type.IsAssignableTo(typeof(EncipheredApi)) ? EncipheredApi.Decipher(body) : body;

    private Dictionary<string, string> ReadBody()
    {
        Dictionary<string, string> values = new(StringComparer.OrdinalIgnoreCase);
        // Clients put JSON on the paths of forms without saying so.
        if (!body.StartsWith('{'))
        {
            foreach ((string name, StringValues value) in QueryHelpers.ParseQuery(body)) values[name] = value.ToString();
            return values;
        }
        return Parse(() =>
        {
            using JsonDocument json = JsonDocument.Parse(body);
            foreach (JsonProperty value in json.RootElement.EnumerateObject())
                if (value.Value.ValueKind != JsonValueKind.Null) values[value.Name] = value.Value.ToString();
            return values;
        });
    }

    private static T Parse<T>(Func<T> read)
    {
        try
        {
            return read();
        }
        // The last one tells of half a letter.
        catch (Exception fault) when (fault is JsonException or FormatException or CryptographicException or InvalidOperationException)
        {
            throw new Refusal("The request can't be read.");
        }
    }

    /// <summary>A letter that XML can't hold would spoil every later reply with the record that keeps it.</summary>
    private static string? Checked(string name, string? value)
    {
        for (int i = 0; i < value?.Length; i++)
        {
            if (XmlConvert.IsXmlChar(value[i])) continue;
            if (i + 1 < value.Length && XmlConvert.IsXmlSurrogatePair(value[i + 1], value[i])) i++;
            else throw new Refusal($"'{name}' holds a letter that can't be used.");
        }
        return value;
    }
}
