namespace Orvane.Model.Shared.Wire;

public static class RecordCopies
{
    /// <summary>A new record of the same class with all that travels, children included.</summary>
    public static T Copy<T>(this T record) where T : OvObject
    {
        T copy = (T)Activator.CreateInstance(record.GetType())!;
        copy.CopyFrom(record);
        return copy;
    }
}
