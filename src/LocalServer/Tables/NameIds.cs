using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Orvane.LocalServer;

/// <summary>
/// The numbers of pictures, sounds and animations. The tables call them by name, the protocol by number; a name keeps its
/// number for good, since players' records hold it too.
/// </summary>
internal static partial class NameIds
{
    /// <summary>Lies above every number that a table gives out itself.</summary>
    private const int First = 1_000_000;

    public static int Of(string name) =>
        First + (int)(BinaryPrimitives.ReadUInt32LittleEndian(SHA256.HashData(Encoding.UTF8.GetBytes(name))) % 1_000_000_000);

    /// <summary>A table's text with numbers in place of the names, also within its JSON.</summary>
    public static string ReplaceNames(string table) => References().Replace(table, found =>
    {
        string names = found.Groups["names"].Value;
        string numbers = string.Join(',', names.Split(',').Select(name => int.TryParse(name, out _) ? name : $"{Of(name)}"));
        return found.Groups["attribute"].Value + (found.Groups["quote"].Success ? numbers : $"\"{numbers}\"");
    });

    [GeneratedRegex("""(?<attribute>(?:SpriteIds?|AnimationSprites|AnimationId|SoundFileId)(?:=|(?<quote>")\s*:\s*))"(?<names>[^"]+)"(?=[\s/>,}])""")]
    private static partial Regex References();
}
