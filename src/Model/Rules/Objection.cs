namespace Orvane.Model.Rules;

/// <summary>Why something can't be done, in words for the player.</summary>
public sealed record Objection(string Title, string Message);
