namespace Orvane.Headless;

/// <summary>Whoever uses the bench asks for something that isn't there, such as a click on a hidden button.</summary>
public sealed class BenchException(string message) : Exception(message);
