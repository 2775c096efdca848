namespace Orvane.Game.Engine.Shared;

/// <summary>Places on the screen, on canvases and in the world. Percentages run from 0 to 100.</summary>
public sealed partial class SharedManager
{
    private static ScreenSize Screen => GameRun.Current.Stage.Screen;

    /// <summary>The point of the canvas under a pixel.</summary>
    public Vector2 ConvertScreenToCanvasPosition(Vector2 screenPos, SceneObject canvas) =>
        Stage.FindView(canvas)?.FromScreen(screenPos, canvas.Box.WorldDepth) ?? screenPos;

    /// <summary>The point of the canvas that the player sees at the same pixel as the point of the world.</summary>
    public Vector2 ConvertWorldToCanvasPosition(Vector2 worldPos, SceneObject targetCanvas, View? targetCamera = null)
    {
        View? camera = targetCamera ?? targetCanvas.Get<Canvas>()?.Camera ?? Stage.Find<Camera>();
        return camera == null ? worldPos : ConvertScreenToCanvasPosition(camera.ToScreen(worldPos), targetCanvas);
    }

    /// <summary>A share of half the width that the camera shows where the focus is.</summary>
    public float GetCameraConvertedPosX(View camera, float screenPercentage, SceneObject focus) =>
        screenPercentage / 100 * HalfOfView(camera, focus.Box.WorldDepth).X;

    public float GetCameraConvertedPosY(View camera, float screenPercentage, SceneObject focus) =>
        screenPercentage / 100 * HalfOfView(camera, focus.Box.WorldDepth).Y;

    /// <summary>The same for a camera that stands at another depth.</summary>
    public float GetConvertedPosXFromCameraZ(View camera, float screenPercentage, SceneObject focus, float camZ) =>
        screenPercentage / 100 * HalfOfView(camera, camera.Box.WorldDepth + focus.Box.WorldDepth - camZ).X;

    public float GetConvertedPosYFromCameraZ(View camera, float screenPercentage, SceneObject focus, float camZ) =>
        screenPercentage / 100 * HalfOfView(camera, camera.Box.WorldDepth + focus.Box.WorldDepth - camZ).Y;

    /// <summary>From the middle of the screen to its right and upper edge.</summary>
    private static Vector2 HalfOfView(View camera, float depth) =>
        Vector2.Abs(camera.FromScreen(new(Screen.Width, 0), depth)
            - camera.FromScreen(new Vector2(Screen.Width, Screen.Height) / 2, depth));
}
