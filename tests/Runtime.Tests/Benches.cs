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

    /// <summary>
    /// Nothing happens any more, so no frame takes memory. The program
    /// may translate a method anew at any time, which takes some once.
    /// </summary>
    public static void AssertQuiet(this Bench bench)
    {
        Assert.Contains(0, Enumerable.Range(0, 10).Select(_ => AllocatedInASecond()));

        long AllocatedInASecond()
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int frame = 0; frame < 60; frame++) bench.Game.Tick(1 / 60f);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }
}
