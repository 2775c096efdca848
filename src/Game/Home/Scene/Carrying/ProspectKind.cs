namespace Orvane.Game.Home.Scene.Carrying;

public enum ProspectKind
{
    /// <summary>Nothing would change.</summary>
    Unchanged,

    Good,
    Bad,

    /// <summary>Two things would change places.</summary>
    Swap,
}
