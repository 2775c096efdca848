namespace Orvane.Game.Engine.Layer.Downloads;

/// <summary>What became of a file. Progress is in percent; there never is a fail action.</summary>
public delegate void DownloadAssetsDelegate(string url, int fileProgress, int fileId, bool success, string downloadSeed, Action? failAction);
