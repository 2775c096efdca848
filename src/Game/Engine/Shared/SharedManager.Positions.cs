namespace Orvane.Game.Engine.Shared;

/// <summary>Places on the screen, on canvases and in the world. Percentages run from 0 to 100.</summary>
public sealed partial class SharedManager
{
    private static ScreenSize Screen => GameRun.Current.Stage.Screen;

    /// <summary>In pixels, on the whole screen or on a column of 9 to 16 in its middle.</summary>
    public float GetUIPositionX(float xPercentage, bool useNineSixteenRatio = false)
    {
        float width = useNineSixteenRatio ? Screen.Height * 9f / 16 : Screen.Width;
        return (Screen.Width - width) / 2 + xPercentage / 100 * width;
    }

    public float GetUIPositionY(float yPercentage) => yPercentage / 100 * Screen.Height;

    public float GetRectPositionX(float xPercentage, Rect rect) => xPercentage / 100 * rect.Width;
    public float GetRectPositionY(float yPercentage, Rect rect) => yPercentage / 100 * rect.Height;

    /// <summary>From the middle of the canvas.</summary>
    public float GetCanvasPositionX(float xPercentage, SceneObject canvas) =>
        (xPercentage - 50) / 100 * canvas.Box.Size.X * canvas.Box.Scale.X;

    public float GetCanvasPositionY(float yPercentage, SceneObject canvas) =>
        (yPercentage - 50) / 100 * canvas.Box.Size.Y * canvas.Box.Scale.Y;

    public Vector2 ConvertScreenToCanvasPosition(Vector2 screenPos, SceneObject canvas) => Pending.Noted(screenPos);

    /// <summary>The point of the canvas that the player sees at the same pixel as the point of the world.</summary>
    public Vector2 ConvertWorldToCanvasPosition(Vector2 worldPos, SceneObject targetCanvas, View? targetCamera = null) =>
        Pending.Noted(worldPos);

    /// <summary>What lies under a pixel on the plane at a depth.</summary>
    public Vector2 GetWorldPositionOnPlane(View camera, Vector2 screenPosition, float z) => camera.FromScreen(screenPosition, z);

    /// <summary>A share of half the width that the camera shows where the focus is.</summary>
    public float GetCameraConvertedPosX(View camera, float screenPercentage, SceneObject focus) => Pending.Noted(0f);

    public float GetCameraConvertedPosY(View camera, float screenPercentage, SceneObject focus) => Pending.Noted(0f);

    /// <summary>The same for a camera that stands at another depth.</summary>
    public float GetConvertedPosXFromCameraZ(View camera, float screenPercentage, SceneObject focus, float camZ) => Pending.Noted(0f);

    public float GetConvertedPosYFromCameraZ(View camera, float screenPercentage, SceneObject focus, float camZ) => Pending.Noted(0f);

    /// <summary>What keeps an object's size and place on the screen when it moves to another canvas.</summary>
    public ScaleAndPos MoveCanvasMaintainScaleandPos(SceneObject obj, View currentCam, SceneObject currentCanvas, View newCam,
        SceneObject newCanvas) => Pending.Noted(new ScaleAndPos(obj.Box.Scale, obj.Box.WorldPosition));
}
