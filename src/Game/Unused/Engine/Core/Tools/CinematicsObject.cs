/*
 * Reads keys each frame and stores two camera places and a duration, from which Animate starts a
 * tween that moves the camera. Place and field of view travel together through Now, which reads
 * and writes the camera. Places and time must be set before a flight can begin, and clearing them
 * returns to that unset state.
 */
using System.Globalization;

namespace Orvane.Game.Engine.Core.Tools;

/// <summary>
/// Flies the scene's camera between two places, for films. Tab switches it on: Y and U take the places, I the time, O flies, P forgets,
/// R tells what is set and T hides the menus.
/// </summary>
public sealed class CinematicsObject : Component
{
    /// <summary>
    /// Compared with a squared length, so a place within 0.00001 of the origin, depth included,
    /// counts as not set.
    /// </summary>
    private const float Nowhere = 1e-10f;

    public Camera? Camera;
    public SceneObject[] uiLayers = [];
    public bool isEnabled;

    /// <summary>
    /// The default value, all zeros, means that no place was taken.
    /// </summary>
    private (Vector3 Place, float FieldOfView) _pos1, _pos2;
    private float _animationTime;

    /// <summary>
    /// X and Y are the position of the camera's box, and Z is its depth. Camera must exist, which
    /// Update checks before it gets here.
    /// </summary>
    private (Vector3 Place, float FieldOfView) Now
    {
        get => (new(Camera!.Box.Position, Camera.Box.Depth), Camera.FieldOfView);
        set
        {
            Camera!.Box.Position = new(value.Place.X, value.Place.Y);
            Camera.Box.Depth = value.Place.Z;
            Camera.FieldOfView = value.FieldOfView;
        }
    }

    public void ToggleUI()
    {
        // Each layer is flipped by itself, so one that was hidden appears while the others go.
        foreach (SceneObject layer in uiLayers) layer.Active = !layer.Active;
    }

    public void SetAnimationTime(string text) =>
        SetAnimationTime(float.TryParse(text, CultureInfo.InvariantCulture, out float seconds) ? seconds : 0);

    public void SetAnimationTime(float seconds) => _animationTime = seconds;

    /// <summary>Nothing moves before both places and the time are set.</summary>
    public void Animate()
    {
        if (_pos1.Place.LengthSquared() < Nowhere || _pos2.Place.LengthSquared() < Nowhere || _animationTime <= 0) return;
        (Vector3 Place, float FieldOfView) from = _pos1;
        (Vector3 Place, float FieldOfView) to = _pos2;
        // The lambda uses the local copies, so taking or forgetting places during a flight doesn't
        // bend it. At a share of 0.5 the camera is midway.
        Stage.Tweens.Change(Camera!.Object, _animationTime, share =>
            Now = (Vector3.Lerp(from.Place, to.Place, share), float.Lerp(from.FieldOfView, to.FieldOfView, share)));
    }

    protected override void Update()
    {
        // Read before the checks, so Tab also switches while cinematics are off or no camera
        // exists.
        if (Stage.Keyboard.WasPressed(Key.Tab)) isEnabled = !isEnabled;
        if (!Configuration.EnableCinematics || !isEnabled || !Camera.Exists()) return;
        if (Stage.Keyboard.WasPressed(Key.R)) ShowValues();
        if (Stage.Keyboard.WasPressed(Key.T)) ToggleUI();
        // Places are taken before O is read, so Y or U pressed in the same frame counts for that
        // flight.
        if (Stage.Keyboard.WasPressed(Key.Y)) _pos1 = Now;
        if (Stage.Keyboard.WasPressed(Key.U)) _pos2 = Now;
        if (Stage.Keyboard.WasPressed(Key.I)) AskForTime();
        if (Stage.Keyboard.WasPressed(Key.O)) Animate();
        if (Stage.Keyboard.WasPressed(Key.P))
        {
            _pos1 = default;
            _pos2 = default;
            _animationTime = 0;
        }
    }

    private void ShowValues() => AlertController.ShowAlert("Current values:".Translate(),
        "Pos1:{0}\nPos2:{1}\nAnimation Time:{2}s".Translate(_pos1.Place, _pos2.Place, _animationTime));

    private void AskForTime() => AlertController.ShowOptionPanel("Animation Speed".Translate(),
        "Enter an animation speed in seconds".Translate(), SetAnimationTime,
        inputFieldPlaceholderText: _animationTime.ToString(CultureInfo.InvariantCulture));
}
