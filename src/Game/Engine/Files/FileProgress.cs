namespace Orvane.Game.Engine.Files;

/// <summary>How far a file of a download is. Each is told of many times.</summary>
/// <param name="Percent">100 at the end, also at that of a file that can't be had.</param>
/// <param name="Seed">The download's own, by which whoever listens knows old ones from new ones.</param>
public readonly record struct FileProgress(string Url, int Percent, int FileId, bool Succeeded, int Seed, string Error);
