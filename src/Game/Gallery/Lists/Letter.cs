namespace Orvane.Game.Gallery.Lists;

/// <summary>One of the letters that people write to the star.</summary>
public sealed record Letter(string Sender, string Text);
