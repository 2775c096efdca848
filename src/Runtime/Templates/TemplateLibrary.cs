using System.Collections.Concurrent;
using System.Reflection;

namespace Orvane.Runtime;

/// <summary>The templates of a content folder, and what they name. It knows of no game, so that several can build from it.</summary>
internal sealed class TemplateLibrary
{
    private readonly TemplateReader reader;
    private readonly Binder binder;
    private readonly ConcurrentDictionary<string, Lazy<Plan>> plans = new();
    private readonly Lazy<Dictionary<string, Material>> materials;
    private readonly Lazy<Dictionary<string, MotionSet>> motions;

    private TemplateLibrary(IFiles content, IEnumerable<Assembly> componentSources, Log log)
    {
        Sprites = new SpriteLibrary(content, log);
        Index = new TemplateIndex(content);
        reader = new TemplateReader(content, Index);
        binder = new Binder(this, new Members(componentSources));
        materials = new(() => ReadMaterials(content));
        motions = new(() => ReadMotions(content));
    }

    public TemplateIndex Index { get; }
    public SpriteLibrary Sprites { get; }

    public static TemplateLibrary Of(IFiles content, IEnumerable<Assembly> componentSources, Log log)
    {
        Assembly[] sources = [.. componentSources.Append(typeof(Stage).Assembly).Distinct()];
        return content.Once((typeof(TemplateLibrary), string.Join('|', sources.AsEnumerable())), () =>
            new TemplateLibrary(content, sources, log));
    }

    /// <summary>The log hears of faults that have a stand-in when the template is first read.</summary>
    public Plan Plan(string template, Log log) => plans.GetOrAdd(TemplateIndex.NameOf(template), name => new(() =>
    {
        Plan plan = binder.Bind(reader.Read(name), name + Templates.CopySuffix);
        foreach (string fault in plan.Faults) log.Error(fault);
        return plan;
    })).Value;

    public Template Template(string name) =>
        Index.Find(name) != null ? new(name) : throw new FormatException($"there is no template '{name}'");

    public Material? FindMaterial(string path) => materials.Value.GetValueOrDefault(TemplateIndex.NameOf(path));

    public MotionSet Motions(string name) => motions.Value.GetValueOrDefault(name) ?? throw new FormatException("no such set of motions");

    private static Dictionary<string, Material> ReadMaterials(IFiles content) =>
        !content.Exists(TemplateIndex.Materials) ? [] : TemplateReader.Parse(TemplateIndex.Materials, content).Elements("Material")
            .Select(element => Material.Read(TemplateNode.From(TemplateIndex.Materials, element))).ToDictionary(material => material.Name);

    private static Dictionary<string, MotionSet> ReadMotions(IFiles content) =>
        TemplateReader.Parse(TemplateIndex.Motions, content).Elements("Set")
            .Select(set => new MotionSet(TemplateNode.From(TemplateIndex.Motions, set).Need("name"),
                set.Elements("Motion").Select(motion => Motion.Read(TemplateIndex.Motions, motion)).ToList()))
            .ToDictionary(set => set.Name);
}
