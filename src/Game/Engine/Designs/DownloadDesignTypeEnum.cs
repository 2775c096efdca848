namespace Orvane.Game.Engine.Designs;

/// <summary>How the game fetches its design tables.</summary>
public enum DownloadDesignTypeEnum
{
    /// <summary>Many tables in one reply.</summary>
    Union = 1,

    /// <summary>Table by table.</summary>
    Separate = 2,
}
