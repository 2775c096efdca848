using System.Text.RegularExpressions;

namespace Orvane.Runtime;

/// <summary>
/// What a template hands to one that it includes: attributes for the places that are left open there, as in
/// sprite="{icon}" or sprite="ui/button/{color:blue}/normal", and objects for the element Content.
/// </summary>
internal sealed partial class Filling(TemplateNode include)
{
    private readonly HashSet<string> asked = [];
    private List<TemplateNode> children = include.Children;

    public TemplateNode Include => include;

    /// <summary>The attributes that nothing has asked for: they belong to the root.</summary>
    public IEnumerable<KeyValuePair<string, string>> Rest => include.Attributes.Where(attribute => !asked.Contains(attribute.Key));

    /// <summary>The objects, for the first who asks.</summary>
    public List<TemplateNode> TakeChildren()
    {
        List<TemplateNode> taken = children;
        children = [];
        return taken;
    }

    public bool Has(string name)
    {
        asked.Add(name);
        return include.Attributes.ContainsKey(name);
    }

    /// <summary>An attribute with an open place that nobody fills is left out.</summary>
    public void Fill(Dictionary<string, string> attributes)
    {
        foreach ((string name, string text) in attributes.ToArray())
        {
            if (Fill(text) is { } filled) attributes[name] = filled;
            else attributes.Remove(name);
        }
    }

    /// <summary>Null when a place stays open.</summary>
    public string? Fill(string text)
    {
        if (!text.Contains('{')) return text;
        bool isComplete = true;
        string filled = Place().Replace(text, place =>
        {
            string name = place.Groups["name"].Value;
            if (Has(name)) return include.Attributes[name];
            isComplete &= place.Groups["else"].Success;
            return place.Groups["else"].Value;
        });
        return isComplete ? filled : null;
    }

    /// <summary>Numbers and names of rules in braces belong to the texts.</summary>
    [GeneratedRegex(@"\{(?<name>[a-z]\w*)(:(?<else>[^}]*))?\}")]
    private static partial Regex Place();
}
