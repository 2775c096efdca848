/*
 * Turns one parameter of an answering method into a reader for the request value of the same name.
 * The constructor settles by reflection what stays the same for every request: converter, length
 * limit, default and whether the value may be missing. A type without a converter fails there,
 * before a request is read. Read then looks the text up and converts it: a missing value is a
 * misfit, a text that is too long or doesn't convert is a refusal.
 */
using System.ComponentModel.DataAnnotations;
using System.Globalization;
using System.Reflection;
using Orvane.Model.Shared.Json;

namespace Orvane.LocalServer;

/// <summary>One value that an answer asks for. It may be left out when it has a default or may be null.</summary>
internal sealed class Parameter
{
    private const int LongestText = 1000, LongestList = 10_000;

    /// <summary>Requests take a while, and games send them again when the connection was gone.</summary>
    private static readonly TimeSpan longestWay = TimeSpan.FromMinutes(1);

    private static readonly CultureInfo culture = CultureInfo.InvariantCulture;

    private readonly string name;
    private readonly Type type;
    private readonly Func<string, object?> convert;
    private readonly bool isOptional;
    private readonly object? standard;
    private readonly int longest;

    public Parameter(ParameterInfo info)
    {
        name = info.Name!;
        type = Nullable.GetUnderlyingType(info.ParameterType) ?? info.ParameterType;
        // Counts the letters of the raw text, not the entries of a list: "3,5,8" is 5 long. In a
        // contract it limits each string by itself.
        longest = info.GetCustomAttribute<MaxLengthAttribute>()?.Length
            ?? (type == typeof(int[]) || type == typeof(Goods) ? LongestList : LongestText);
        IsContract = type.IsAssignableTo(typeof(Jsonable));
        convert = (IsContract ? static text => text : ConverterTo(type))
            ?? throw new InvalidOperationException($"{info.Member.Name} can't take a {type.Name} from a request ('{name}').");
        // Only int? and its like differ from their underlying type. A string? looks like a string
        // at run time, so its annotation has to be asked.
        isOptional = info.HasDefaultValue || type != info.ParameterType || type == typeof(DateTime)
            || new NullabilityInfoContext().Create(info).WriteState == NullabilityState.Nullable;
        standard = info.HasDefaultValue ? info.DefaultValue : null;
    }

    /// <summary>The parameter takes the whole body.</summary>
    public bool IsContract { get; }

    public object? Read(Request request, World world)
    {
        if (IsContract) return request.Read(type, longest);
        // The order of the cases matters: a blank optional int becomes its default, a blank string
        // stays "", and a blank required int reaches the converter and is refused.
        object? value = request[name] switch
        {
            null when isOptional => standard,
            null => throw new MisfitException($"'{name}' is missing."),
            // Clients leave a value blank that they don't have.
            "" when isOptional && type != typeof(string) => standard,
            { } text when text.Length > longest => throw new Refusal($"'{name}' is too long."),
            { } text => convert(text) ?? throw new Refusal($"'{name}' is no {type.Name}."),
        };
        return type == typeof(DateTime) ? Recent(value as DateTime?, world.CurrentTime) : value;
    }

    /// <summary>
    /// At 12:00:00, a told 11:59:30 stands, while 11:58:50, 12:00:05 and a missing time all become
    /// 12:00:00.
    /// </summary>
    private static DateTime Recent(DateTime? told, DateTime now) => told is { } time && time > now - longestWay && time < now ? time : now;

    /// <summary>
    /// Null instead of a converter means an unsupported type; null from a converter means a bad
    /// text.
    /// </summary>
    private static Func<string, object?>? ConverterTo(Type type)
    {
        if (type == typeof(string)) return text => text;
        if (type == typeof(int)) return text => int.TryParse(text, culture, out int number) ? number : null;
        if (type == typeof(long)) return text => long.TryParse(text, culture, out long number) ? number : null;
        // TryParse also accepts "NaN", which would slip through later comparisons.
        if (type == typeof(float)) return text => float.TryParse(text, culture, out float number) && float.IsFinite(number) ? number : null;
        if (type == typeof(double))
            return text => double.TryParse(text, culture, out double number) && double.IsFinite(number) ? number : null;
        if (type == typeof(bool))
            return text => text == "1" ? true : text == "0" ? false : bool.TryParse(text, out bool value) ? value : null;
        if (type == typeof(DateTime)) return text => TimeOf(text)?.UtcDateTime;
        if (type == typeof(DateTimeOffset)) return text => TimeOf(text);
        if (type == typeof(int[])) return IdsOf;
        if (type == typeof(Goods)) return Goods.Parse;
        if (!type.IsEnum) return null;
        // TryParse takes undeclared numbers too. IsDefined stops those, but would also refuse
        // unnamed sums of flags, such as 3 for 1 and 2.
        bool isAnySum = type.IsDefined(typeof(FlagsAttribute), false);
        return text => Enum.TryParse(type, text, true, out object? member) && (isAnySum || Enum.IsDefined(type, member)) ? member : null;
    }

    /// <summary>
    /// A time without an offset counts as UTC, whatever the server's own zone.
    /// </summary>
    private static DateTimeOffset? TimeOf(string text) =>
        DateTimeOffset.TryParse(text, culture, DateTimeStyles.AssumeUniversal, out DateTimeOffset time) ? time : null;

    /// <summary>
    /// "3, 5,,8" gives 3, 5 and 8, and "" an empty array; one bad entry spoils the whole list.
    /// Order and duplicates stay.
    /// </summary>
    private static int[]? IdsOf(string text)
    {
        string[] parts = text.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        int[] ids = new int[parts.Length];
        for (int i = 0; i < ids.Length; i++)
            if (!int.TryParse(parts[i], culture, out ids[i])) return null;
        return ids;
    }
}
