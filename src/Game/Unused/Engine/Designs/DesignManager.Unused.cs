using System.Text.RegularExpressions;

namespace Orvane.Game.Engine.Designs;

public abstract partial class DesignManager<T>
{
    /// <summary>
    /// What the server sends by itself, with its quotes escaped. Null
    /// for a text that can't be read: the next list tells the same.
    /// </summary>
    protected static TRecord? ReadPushed<TRecord>(string text) where TRecord : OvObject, new()
    {
        try
        {
            return OvObject.Deserialize<TRecord>(Regex.Unescape(text));
        }
        catch (Exception fault) when (fault is WireException or ArgumentException)
        {
            OvsDebug.LogWarning($"A pushed {typeof(TRecord).Name} can't be read. {fault.Message}");
            return null;
        }
    }
}
