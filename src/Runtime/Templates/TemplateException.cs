namespace Orvane.Runtime;

/// <summary>A fault in a template file, told with the file, the line and the attribute.</summary>
public sealed class TemplateException(string message) : Exception(message);
