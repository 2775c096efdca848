using System.Collections;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene.Carrying;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Hud;

namespace Orvane.Game.Home.Scene.Selection;

/// <summary>
/// A few buttons beside what the player has chosen on the ship, and a line that says what would happen there. It keeps beside it
/// wherever the camera goes, and on the screen.
/// </summary>
public sealed class SelectionMenu : Component, IResizeListener
{
    private const float Distance = 4, Rim = 4, BottomBar = 44;

    public SceneObject buttons = null!, notePanel = null!;
    public Text noteText = null!, refusalText = null!;
    public Template buttonTemplate = null!;

    private SceneObject? target;
    private Func<IEnumerable<SelectionOption>> offer = static () => [];
    private SelectionOption[] offered = [];

    private SceneObject Refusal => refusalText.Object.Parent!;

    /// <summary>The pointer is on the line that says what would happen.</summary>
    public bool IsNotePointedAt =>
        Object.Active && notePanel.Active
        && notePanel.Box.Rect.Contains(notePanel.Box.FromScreen(Stage.Pointer.Touch(0) ?? Stage.Pointer.Pixel));

    /// <summary>Opens beside an object.</summary>
    /// <param name="name">What it is.</param>
    /// <param name="options">Asked again and again: prices fall while the player thinks.</param>
    /// <param name="seconds">How long it takes to open.</param>
    public void Show(SceneObject chosen, string name, Func<IEnumerable<SelectionOption>> options, float seconds)
    {
        target = chosen;
        offer = options;
        offered = [];
        Refresh();
        Write(name);
        buttons.Active = true;
        Object.Active = Object.AcceptsPointer = true;
        Box.Scale = new(0, 1);
        Object.Grow(Vector2.One, seconds);
    }

    /// <summary>Says in a few words what would happen to what is carried.</summary>
    public void ShowProspect(SceneObject carried, Prospect prospect)
    {
        target = carried;
        offer = static () => [];
        buttons.Active = false;
        Object.Active = true;
        // What waits finds out there whether it lies below a button.
        Object.AcceptsPointer = false;
        Box.Scale = Vector2.One;
        Write(prospect.Words);
    }

    public void Hide()
    {
        target = null;
        Object.Active = false;
    }

    /// <summary>Offers what is possible now.</summary>
    public void Refresh()
    {
        SelectionOption[] now = [.. offer().Select(static option => option.ForRank())];
        if (now.Select(static option => option.Looks).SequenceEqual(offered.Select(static option => option.Looks))) return;
        offered = now;
        buttonTemplate.Fill(buttons, now, (SelectionButton button, SelectionOption option) => button.Show(option, Explain));
    }

    /// <summary>Nothing is offered for a room that the server still thinks about, nor for a guest who has gone home.</summary>
    protected override void Start()
    {
        Follow(static () => EntityPicture.Of<RoomMainEntity>(MainSceneUIManager.Instance?.selectedObject)?.Room is { Locked: true },
            isLocked => buttons.Interactable = !isLocked);
        Follow(static () => EntityPicture.Of<CharacterEntity>(MainSceneUIManager.Instance?.selectedObject) is { } member
            && CrewQuarters.HasLeft(member), static hasLeft =>
        {
            if (hasLeft) MainSceneUIManager.Instance!.DeselectDelegate();
        });
    }

    protected override void OnEnable() => Run(KeepCurrent());

    /// <summary>Where it has room depends on its size, and that on what has just been written.</summary>
    void IResizeListener.OnResize() => Place();

    protected override void LateUpdate() => Place();

    private void Place()
    {
        if (!target.Exists() || Stage.FindView(target) is not { } camera || Object.GetAbove<Canvas>() is not { } canvas) return;
        Matrix3x2 toScreen = target.Box.ToRoot;
        Rect area = target.Box.Rect;
        Vector2 low = ToCanvas(new(area.X, area.Y));
        Vector2 high = ToCanvas(new(area.Right, area.Top));
        Vector2 half = canvas.Box.Size / 2;
        Vector2 size = Box.Size;
        // Below it, as long as there is room. While something is carried the bar is away.
        bool isBelow = low.Y - Distance - size.Y > Rim + (buttons.Active ? BottomBar : 0) - half.Y;
        float reach = half.X - Rim - size.X / 2;
        Box.Pivot = new(0.5f, isBelow ? 1 : 0);
        Box.WorldPosition = new(MathF.Round(Math.Clamp((low.X + high.X) / 2, -reach, reach)),
            MathF.Round(isBelow ? low.Y - Distance : Math.Min(high.Y + Distance, half.Y - Rim - size.Y)));
        if (Refusal.Active) PlaceRefusal(half);

        Vector2 ToCanvas(Vector2 corner) => canvas.FromScreen(camera.ToScreen(Vector2.Transform(corner, toScreen), target!.Box.WorldDepth));
    }

    private IEnumerator KeepCurrent()
    {
        while (true)
        {
            yield return Yielders.Get(1);
            // Whoever presses a button means what stands on it.
            yield return Wait.Until(() => !Stage.Pointer.Presses(buttons));
            if (buttons.Active) Refresh();
        }
    }

    /// <summary>Says why a button won't work, while the player points at it.</summary>
    private void Explain(string refusal)
    {
        refusalText.Value = refusal;
        Refusal.Active = refusal.Length > 0;
    }

    /// <summary>Beside the menu: a button that made way for it would no longer be under the pointer.</summary>
    private void PlaceRefusal(Vector2 half)
    {
        Box note = Refusal.Box;
        Vector2 menu = Box.WorldPosition;
        float foot = menu.Y - (Box.Pivot.Y * Box.Size.Y);
        bool isBelow = foot - Distance - note.Size.Y > Rim - half.Y;
        note.Pivot = new(0.5f, isBelow ? 1 : 0);
        float reach = half.X - Rim - (note.Size.X / 2);
        note.WorldPosition = new(Math.Clamp(menu.X, -reach, reach), isBelow ? foot - Distance : foot + Box.Size.Y + Distance);
    }

    private void Write(string words)
    {
        noteText.Value = words;
        notePanel.Active = words.Length > 0;
    }
}
