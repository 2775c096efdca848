using System.Globalization;
using System.Reflection;

namespace Orvane.LocalServer;

/// <summary>One value that an answer asks for. It may be left out when it has a default or may be null.</summary>
internal sealed class Parameter
{
    private readonly string name;
    private readonly Type type;
    private readonly Func<string, object?> convert;
    private readonly bool isOptional;
    private readonly object? standard;

    public Parameter(ParameterInfo info)
    {
        name = info.Name!;
        type = Nullable.GetUnderlyingType(info.ParameterType) ?? info.ParameterType;
        convert = ConverterTo(type) ?? throw new InvalidOperationException($"{info.Member.Name} can't take a {type.Name} from a request ('{name}').");
        isOptional = info.HasDefaultValue || type != info.ParameterType
            || new NullabilityInfoContext().Create(info).WriteState == NullabilityState.Nullable;
        standard = info.HasDefaultValue ? info.DefaultValue : null;
    }

    public object? Read(Request request) => request[name] switch
    {
        null => isOptional ? standard : throw new Refusal($"'{name}' is missing."),
        // Clients leave a value blank that they don't have.
        "" when isOptional && type != typeof(string) => standard,
        { } text => convert(text) ?? throw new Refusal($"'{name}' is no {type.Name}."),
    };

    private static Func<string, object?>? ConverterTo(Type type)
    {
        CultureInfo culture = CultureInfo.InvariantCulture;
        if (type == typeof(string)) return text => text;
        if (type == typeof(int)) return text => int.TryParse(text, culture, out int number) ? number : null;
        if (type == typeof(long)) return text => long.TryParse(text, culture, out long number) ? number : null;
        if (type == typeof(double)) return text => double.TryParse(text, culture, out double number) && double.IsFinite(number) ? number : null;
        if (type == typeof(bool)) return text => text == "1" ? true : text == "0" ? false : bool.TryParse(text, out bool value) ? value : null;
        if (type == typeof(DateTime))
            return text => DateTime.TryParse(text, culture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out DateTime time) ? time : null;
        if (!type.IsEnum) return null;
        bool isAnySum = type.IsDefined(typeof(FlagsAttribute), false);
        return text => Enum.TryParse(type, text, true, out object? member) && (isAnySum || Enum.IsDefined(type, member)) ? member : null;
    }
}
