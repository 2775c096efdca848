/*
 * Poses a part of a crew figure, swaps its picture and sets how transparent its sub part is.
 */
using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Entities.Crew.Figures;

public sealed partial class CharacterPartObject
{
    public void ShowRun() => Pose(0, RunSeconds, CharacterPartType.Head, CharacterPartType.Leg);
    public void ShowAction() => Pose(0, WalkSeconds, CharacterPartType.Head);

    /// <summary>Keeps one of the two pictures, and fits the figure to it.</summary>
    public void SetPartSprite(bool standard)
    {
        active = !standard;
        ShowPicture(standard ? OvCharacterPart?.StandardSprite : OvCharacterPart?.ActionSprite);
        Picture?.UseNativeSize();
        // Comes last, so that the figure is fitted after the picture has taken its native size.
        characterEntity?.ResizeSceneObject();
    }

    public void SetSubPartAlpha(float alpha) => SpriteRendererOverride.SetAlpha(subPart, alpha);
}
