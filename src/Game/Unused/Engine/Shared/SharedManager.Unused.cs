using System.Collections;
using System.Globalization;

namespace Orvane.Game.Engine.Shared;

public sealed partial class SharedManager
{
    private readonly Dictionary<string, Queue<Action>> actionQueues = [];

    public void DestroyAction(Queue<Action>? actionQueue, SceneObject target) => RunAction(actionQueue, target.Destroy);

    public void DeactivateAction(Queue<Action>? actionQueue, SceneObject target) => RunAction(actionQueue, () => target.Active = false);

    /// <summary>Unlike the other fades, it lasts as long as the fade.</summary>
    public IEnumerator FadeGroupRoutine(SceneObject? target, float value, float time, bool zeroAlpha = false, float delay = 0,
        bool zeroHide = true)
    {
        if (delay > 0) yield return Yielders.Get(delay);
        if (!target.Exists()) yield break;
        bool isThere = value == (zeroAlpha ? 0 : target.Alpha);
        DoFadePanel(target, value, isThere ? 0 : time, zeroAlpha, zeroHide);
        yield return fades[(target, Faded.Group)].Tween;
    }

    public void DoFadeMaterial(SceneObject? target, float value, float time, bool zeroAlpha = false)
    {
        if (target.Exists() && target.Get<Image>()?.Material == null)
        {
            Stage.Run.Log.Error("Fade Material failed.");
            if (value <= 0) target.Active = false;
            return;
        }
        Fade(target, Faded.Material, value, time, zeroAlpha, zeroHide: true);
    }

    /// <summary>In pixels, on the whole screen or on a column of 9 to 16 in its middle.</summary>
    public float GetUIPositionX(float xPercentage, bool useNineSixteenRatio = false)
    {
        float width = useNineSixteenRatio ? Screen.Height * 9f / 16 : Screen.Width;
        return (Screen.Width - width) / 2 + xPercentage / 100 * width;
    }

    public float GetUIPositionY(float yPercentage) => yPercentage / 100 * Screen.Height;

    public float GetRectPositionX(float xPercentage, Rect rect) => xPercentage / 100 * rect.Width;
    public float GetRectPositionY(float yPercentage, Rect rect) => yPercentage / 100 * rect.Height;

    /// <summary>A place on the canvas, counted from its middle.</summary>
    public float GetCanvasPositionX(float xPercentage, SceneObject canvas) =>
        (xPercentage - 50) / 100 * canvas.Box.Size.X * canvas.Box.Scale.X;

    public float GetCanvasPositionY(float yPercentage, SceneObject canvas) =>
        (yPercentage - 50) / 100 * canvas.Box.Size.Y * canvas.Box.Scale.Y;

    /// <summary>What lies under a pixel on the plane at a depth.</summary>
    public Vector2 GetWorldPositionOnPlane(View camera, Vector2 screenPosition, float z) => camera.FromScreen(screenPosition, z);

    /// <summary>Covers the screen for the change between the home view and the galaxy map.</summary>
    public void ToggleGalaxyMapAsync(Action? endAction)
    {
        MenuPanelController.CloseAllMenuPanels();
        AlertController.TriggerQuickTransitionScreen(true);
        Run(AfterClosing(endAction));
    }

    public string ParseLinebreaks(string text) => text.Replace("%0a", "\n", StringComparison.Ordinal);

    /// <summary>The digits of the number without its point: 1.25 is 125.</summary>
    public int ConvertDoubleDecimalsToInt(decimal num)
    {
        CultureInfo culture = CultureInfo.InvariantCulture;
        return int.TryParse(num.ToString(culture).Replace(".", "", StringComparison.Ordinal), culture, out int digits) ? digits : 0;
    }

    public void CreateSceneObjectWithSprite(Template template, SceneObject parent, SpriteDesign? sprite, Vector2 scale,
        bool nativeSize = true, ImageMode imageType = ImageMode.Simple)
    {
        SceneObject item = template.Create(parent);
        item.Box.Scale = scale;
        item.Box.Position = default;
        item.SetImageSprite(sprite, nativeSize, imageType);
    }

    public SceneObject CreateFloatingText(Template template, SceneObject parent, string name, string text, Vector2 worldPosition,
        int fontSize, Color color)
    {
        SceneObject item = template.Create(parent);
        item.Name = name;
        item.Box.Scale = Vector2.One;
        item.Box.WorldPosition = worldPosition;
        if (item.Get<Text>() is { } label)
        {
            label.Value = text;
            label.Font = fontSize;
            label.Color = color;
        }
        return item;
    }

    public void SetImageSpriteStates(Button button, Sprite? pressedSprite, Sprite? disabledSprite)
    {
        button.PressedSprite = pressedSprite;
        button.DisabledSprite = disabledSprite;
    }

    public void SetImageSpriteStates(SpriteDesign? pressedSprite, SpriteDesign? disabledSprite, params Button[] buttons)
    {
        foreach (Button button in buttons) SetImageSpriteStates(button, pressedSprite, disabledSprite);
    }

    /// <summary>Moves the object and all below it to a render layer.</summary>
    public void SetLayerForAllChildren(SceneObject? obj, int newLayer)
    {
        if (!obj.Exists()) return;
        obj.Layer = newLayer;
        foreach (SceneObject child in obj.Children) SetLayerForAllChildren(child, newLayer);
    }

    /// <summary>Gives the object a component of the same type with the same values in its public fields.</summary>
    public static T? CopyComponent<T>(T original, SceneObject destination) where T : Component
    {
        Component copy = destination.Add((Component)Activator.CreateInstance(original.GetType())!);
        foreach (System.Reflection.FieldInfo field in original.GetType().GetFields())
            if (!field.IsStatic) field.SetValue(copy, field.GetValue(original));
        return copy as T;
    }

    public IEnumerator FadeMaterialRoutine(SceneObject? target, float value, float time, bool zeroAlpha = false)
    {
        if (target.Exists()) target.Active = true;
        yield return null;
        DoFadeMaterial(target, value, time, zeroAlpha);
    }

    public IEnumerator DelayDeactivateRoutine(SceneObject target, float delay)
    {
        yield return Yielders.Get(delay);
        if (target.Exists()) target.Active = false;
    }

    /// <summary>Adds the steps to the script and starts it.</summary>
    public void CompileAndRunActions(Queue<Action> actionQueue, params Action[] actions) => CompileAndRunActions("", actionQueue, actions);

    /// <summary>Ends the script after the step that is under way.</summary>
    public void StopActionQueue(string actionQueueName)
    {
        if (actionQueues.Remove(actionQueueName, out Queue<Action>? known)) known.Clear();
    }

    public void MoveByAction(Queue<Action>? actionQueue, SceneObject target, Vector2 amount, float time,
        Ease easeType = Ease.Linear) => MoveToAction(actionQueue, target, target.Box.WorldPosition + amount, time, easeType);

    /// <summary>Adds to the scale; it is no factor.</summary>
    public void ScaleByAction(Queue<Action>? actionQueue, SceneObject target, Vector2 scale, float time,
        Ease easeType = Ease.Linear) => ScaleToAction(actionQueue, target, target.Box.Scale + scale, time, easeType);

    public void RunAction(Queue<Action>? actionQueue, Action? action)
    {
        action?.Invoke();
        RunActionSequence(actionQueue);
    }

    /// <summary>Moves a canvas to a larger scale, at which more fits on it; the resolution is the one it is made for.</summary>
    public void ZoomCanvas(SceneObject canvas, Vector2 defaultRes, float initialScale, float targetScale, float time)
    {
        void Show(float scale)
        {
            if (!canvas.Exists() || canvas.Get<Canvas>() is not { } surface) return;
            surface.Reference = defaultRes;
            surface.Zoom = scale;
        }

        bool grows = initialScale < targetScale;
        Show(grows ? initialScale : targetScale);
        if (grows) Stage.Tweens.Value(canvas, initialScale, targetScale, time, Show);
    }

    /// <summary>What keeps an object's size and place on the screen when it moves to another canvas.</summary>
    public ScaleAndPos MoveCanvasMaintainScaleandPos(SceneObject obj, View currentCam, SceneObject currentCanvas, View newCam,
        SceneObject newCanvas)
    {
        View from = Stage.FindView(currentCanvas) ?? currentCam;
        View to = Stage.FindView(newCanvas) ?? newCam;
        float depth = obj.Box.WorldDepth;
        float change = from.ToScreenAt(depth).M11 / to.ToScreenAt(depth).M11;
        Vector2 scale = obj.Box.Scale * currentCanvas.Box.Scale / newCanvas.Box.Scale * change;
        return new(scale, to.FromScreen(from.ToScreen(obj.Box.WorldPosition, depth), depth));
    }

    /// <summary>"255,128,0" as a color. What is no number counts as 255; all three must be there.</summary>
    public Color ConvertStringToColor(string colorString)
    {
        float[] parts = [.. colorString.Split(',')
            .Select(static part => int.TryParse(part, CultureInfo.InvariantCulture, out int value) ? value / 255f : 1)];
        return new(parts[0], parts[1], parts[2]);
    }

    /// <summary>A script that can be stopped by its name. Only one of a name runs at a time.</summary>
    public void CompileAndRunActions(string queueName, Queue<Action> actionQueue, params Action[] actions)
    {
        foreach (Action action in actions) actionQueue.Enqueue(action);
        if (queueName.Length > 0)
        {
            if (actionQueues.TryGetValue(queueName, out Queue<Action>? known) && known.Count > 0)
                throw new InvalidOperationException($"The script '{queueName}' runs already.");
            actionQueues[queueName] = actionQueue;
        }
        RunActionSequence(actionQueue, queueName);
    }

    public void MoveToAction(Queue<Action>? actionQueue, SceneObject target, Vector2 position, float time,
        Ease easeType = Ease.Linear, bool isLocal = false) =>
        GoOnAfter(isLocal ? target.Move(position, time) : target.MoveInWorld(position, time), easeType, time, actionQueue);

    public void ScaleToAction(Queue<Action>? actionQueue, SceneObject target, Vector2 scale, float time,
        Ease easeType = Ease.Linear) => GoOnAfter(target.Grow(scale, time), easeType, time, actionQueue);

    public void RunActionSequence(Queue<Action> actionQueue, string queueName)
    {
        RunActionSequence(actionQueue);
        if (actionQueue.Count == 0) actionQueues.Remove(queueName);
    }

    /// <summary>A movement ends with its object, but the script goes on in its time.</summary>
    private void GoOnAfter(Tween step, Ease ease, float time, Queue<Action>? actionQueue)
    {
        step.With(ease);
        Stage.Tweens.Value(step.Owner, 0f, 1f, time, static _ => { }).Then(() => RunActionSequence(actionQueue));
    }
}
