using System.Reflection;
using Orvane.Model.Shared.Wire;

namespace Orvane.Model.Tests.Shared.Wire;

internal static class Records
{
    public static OvObject Read(Type type, string text) =>
        (OvObject)typeof(OvObject).GetMethod(nameof(OvObject.Deserialize))!.MakeGenericMethod(type)
            .Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text], null)!;
}
