namespace Orvane.Game.Engine.Core.Library;

public static partial class UrlEncodeExtension
{
    public static FormUrlEncodedContent ToFormData(this object? obj) => new(ToKeyValue(obj) ?? []);
}
