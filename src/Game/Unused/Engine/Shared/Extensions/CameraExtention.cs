/*
 * Switches single layers by their bit in the camera's mask: layer 3 is bit value 8, and the other
 * bits stay.
 */
namespace Orvane.Game.Engine.Shared.Extensions;

/// <summary>What a camera shows, by render layer.</summary>
public static class CameraExtention
{
    public static void ShowCullingMask(this Camera camera, int layer) => camera.Layers |= 1 << layer;
    public static void HileCullingMask(this Camera camera, int layer) => camera.Layers &= ~(1 << layer);
    public static void ToggleCullingMask(this Camera camera, int layer) => camera.Layers ^= 1 << layer;
}
