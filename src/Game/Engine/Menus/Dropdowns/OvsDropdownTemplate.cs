namespace Orvane.Game.Engine.Menus.Dropdowns;

/// <summary>Keeps the open list of a drop-down from shrinking to nothing.</summary>
public sealed class OvsDropdownTemplate : Component
{
    public float minSize;

    protected override void LateUpdate()
    {
        if (Box.Size.Y < minSize) Box.Size = Box.Size with { Y = minSize };
    }
}
