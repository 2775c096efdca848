namespace Orvane.Game.Home.Items.Options;

/// <summary>Shows one of several targets at a time. The arrows go round, and are only there when there is more than one.</summary>
public sealed class TargetPicker : Component
{
    public SceneObject container = null!, previousButton = null!, nextButton = null!;
    public Text nameText = null!;

    /// <summary>What the arrows sound like, where they don't only click.</summary>
    public string? sound;

    private int count;
    private Action<int>? draw;

    public int Index { get; private set; }

    /// <summary>Begins with the first one. The action draws the one of that index.</summary>
    public void Show(int newCount, Action<int> newDraw)
    {
        count = newCount;
        draw = newDraw;
        Index = 0;
        Redraw();
    }

    public void Switch(int mod)
    {
        if (sound != null) SoundManager.Instance.PlaySound(sound);
        if (mod == 0 || count == 0) return;
        Index = (Index + mod + count) % count;
        Redraw();
    }

    public void Redraw()
    {
        SharedManager.Instance.DestroyAllChildObjects(container);
        foreach (SceneObject arrow in new[] { previousButton, nextButton })
        {
            arrow.Alpha = count > 1 ? 1 : 0;
            arrow.Interactable = arrow.AcceptsPointer = count > 1;
        }
        if (count > 0) draw?.Invoke(Index);
    }
}
