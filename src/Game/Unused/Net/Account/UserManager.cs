using System.Xml;

namespace Orvane.Game.Net.Account;

public sealed partial class UserManager
{
    /// <summary>The last record of that element name in a text; null when there is none or the text is broken.</summary>
    public OvUser? ReadUser(string text, string name)
    {
        OvUser? found = null;
        try
        {
            new ReplyScanner().On(name, xml => found = ParseUser(xml)).Scan(text);
            return found;
        }
        catch (Exception error) when (error is XmlException or WireException)
        {
            Stage.Run.Log.Error(error);
            return null;
        }
    }
}
