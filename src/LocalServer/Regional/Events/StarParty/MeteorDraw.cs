namespace Orvane.LocalServer;

/// <summary>Who has won at the meteor shower of a party. It is drawn once, so that everybody reads the same names.</summary>
public sealed class MeteorDraw : OvObject
{
    /// <summary>The party's first day, in days since <see cref="Turn.Origin"/>.</summary>
    [Wire] public int MeteorDrawId { get; set; }

    /// <summary>The first prize first.</summary>
    [Wire] public List<int> UserIds { get; set; } = [];
}
