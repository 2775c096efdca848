/*
 * Builds frame, bar and number once, on an axis that hangs on the craft's picture; Flight then
 * calls Refresh along with its own and Remove before it recycles the picture.
 */
using Orvane.Game.Battle.Crafts;
using Orvane.Game.Battle.Scene.Hud;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>The hit points of one ship of a craft, as a bar and a number: over its picture, and level however that turns.</summary>
internal sealed class CraftBar
{
    private const float Width = 14, Height = 3, Above = 13, NumberAbove = 19;
    private static readonly Color own = Color.Parse("#00c814"), foe = Color.Parse("#c32d2d");

    private readonly CraftPartEntity part;
    private readonly SceneObject picture, axis, bar;
    private readonly Text number;
    /// <summary>
    /// No share of hit points yet, so that the first Refresh fills in number and bar.
    /// </summary>
    private double shown = -1;

    public CraftBar(CraftPartEntity part, SceneObject picture)
    {
        this.part = part;
        this.picture = picture;
        axis = picture.AddPart("HitPoints");
        SceneObject frame = axis.AddPlane("Frame", new(Width, Height), Color.Black);
        frame.Box.Position = new(0, Above);
        bool isOwn = BattleSceneUIManager.SideOf(part.Battle.attackingShipEntity!, part.Battle.defendingShipEntity!) == part.shipEntity;
        bar = frame.AddPlane("Bar", new(Width, Height), isOwn ? own : foe);
        // Held at its left edge, the bar shrinks towards the left.
        bar.Box.Pivot = new(0, 0.5f);
        bar.Box.Offset = new(-Width / 2, 0);
        number = axis.AddText("Number", new(30, 9), SortingLayers.Default);
        number.Box.Position = new(0, NumberAbove);
        number.Outline = 1;
    }

    public void Refresh()
    {
        axis.Box.Scale = picture.Box.Scale;
        // Undoes the picture's turn and mirroring, which the axis inherits. Flying left at 180
        // degrees with a Y scale of -1, it gets 180 and -1 too, and both cancel out.
        axis.Box.Rotation = -picture.Box.Rotation * picture.Box.Scale.Y;
        if (part.Hp == shown) return;
        shown = part.Hp;
        number.Value = shown.Written("0.0");
        // 30 of 40 points give 0.75 * 14 = 10.5 units; a maximum of 0 can't divide.
        bar.Box.Size = new(Width * (float)Math.Clamp(shown / Math.Max(1, part.MaxHp), 0, 1), Height);
    }

    /// <summary>
    /// The picture goes back to its pool, and its next user would otherwise carry this bar.
    /// </summary>
    public void Remove() => axis.Destroy();
}
