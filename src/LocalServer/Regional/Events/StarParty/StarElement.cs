namespace Orvane.LocalServer;

/// <summary>One of the elements of the star party.</summary>
public sealed class StarElement : OvObject
{
    [Wire] public int StarElementId { get; set; }
    [Wire] public string Name { get; set; } = "";
    [Wire] public int IconSpriteId { get; set; }
}
