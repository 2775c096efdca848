namespace Orvane.Game.Home.Crew.Collections;

/// <summary>A collection, and who of it is aboard.</summary>
public sealed class ProcessedCharacterCollection;
