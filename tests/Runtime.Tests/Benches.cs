using System.Text;
using Orvane.Headless;

namespace Orvane.Runtime.Tests;

internal static class Benches
{
    /// <summary>A bench with nothing but the given templates.</summary>
    public static Bench With(params (string Name, string Xml)[] templates) =>
        WithFiles([.. templates.Select(template => ($"templates/{template.Name}.xml", Encoding.UTF8.GetBytes(template.Xml)))]);

    public static Bench WithFiles(params (string Path, byte[] Bytes)[] files)
    {
        MemoryFiles content = MemoryFiles.Blank();
        foreach ((string path, byte[] bytes) in files) content.Write(path, bytes);
        return new Bench(content, typeof(Benches).Assembly);
    }
}
