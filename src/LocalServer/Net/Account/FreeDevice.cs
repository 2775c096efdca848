namespace Orvane.LocalServer;

/// <summary>
/// The account that a device signed in is deleted. Whoever plays on it next is somebody new, and isn't asked which of the others they are.
/// </summary>
public sealed class FreeDevice : OvObject
{
    /// <summary>That of the <see cref="Device"/>.</summary>
    [Wire] public long FreeDeviceId { get; set; }
}
