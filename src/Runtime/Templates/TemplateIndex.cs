namespace Orvane.Runtime;

/// <summary>Where each template lies. They are opened by file name alone, so each name stands once.</summary>
internal sealed class TemplateIndex
{
    public const string Folder = "templates/";
    public const string Styles = Folder + "styles.xml", Motions = Folder + "motions.xml",
        Materials = Folder + "materials.xml";

    private readonly Dictionary<string, string> files = [];

    public TemplateIndex(IFiles content)
    {
        foreach (string file in content.List(Folder.TrimEnd('/')))
        {
            if (!file.EndsWith(".xml", StringComparison.Ordinal) || file is Styles or Motions or Materials) continue;
            string name = NameOf(file[..^".xml".Length]);
            if (!files.TryAdd(name, file)) Doubles.Add($"{file}: {files[name]} has the same name");
        }
    }

    public List<string> Doubles { get; } = [];

    /// <summary>All templates but the pieces in folders called "Parts", which only make sense where they are included.</summary>
    public IEnumerable<string> Names => files.Where(entry => !IsPart(entry.Value)).Select(entry => entry.Key);

    /// <summary>Only the last part of a path such as "MenuPrefabs/AlertPanel" counts.</summary>
    public static string NameOf(string path) => path[(path.LastIndexOf('/') + 1)..];

    public string? Find(string path) => files.GetValueOrDefault(NameOf(path));

    public bool HasPart(string name) => files.TryGetValue(name, out string? file) && IsPart(file);

    private static bool IsPart(string file) => file.Contains("/Parts/");
}
