namespace Orvane.LocalServer;

/// <summary>Why the server can't start or keep what it was told, in words for the player.</summary>
public class ServerException(string message, Exception? inner = null) : Exception(message, inner);
