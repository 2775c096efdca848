using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Entities.Crew.Menus;

namespace Orvane.Game.Home.Crew.Merging;

/// <summary>Crew members who come together on a stage.</summary>
internal static class Walkers
{
    private const float Edge = 20, Seconds = 1.5f;

    /// <summary>Somebody at the edge of a layer, with their face to its middle.</summary>
    /// <param name="side">-1 for the left edge, 1 for the right one.</param>
    public static CharacterUIEntity Enter(SceneObject layer, OvCharacter member, int side)
    {
        CharacterUIEntity shown = CharacterManager.Instance.CreateNonStandardCrew(layer, member);
        shown.InitializeAnimation();
        shown.SwitchFacing(side > 0);
        CrewFigure figure = shown.Figure!;
        figure.Box.Position = new(side * ((layer.Box.Size.X / 2) + Edge), 0);
        figure.barContainer!.Active = false;
        foreach (CharacterPartObject part in figure.parts) part.ShowWalk();
        return shown;
    }

    public static Tween Walk(CharacterUIEntity member, SceneObject target) =>
        member.Object!.Slide(target.Box.Offset, Seconds).With(Ease.Linear);
}
