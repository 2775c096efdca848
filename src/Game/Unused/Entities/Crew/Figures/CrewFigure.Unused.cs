/*
 * Colors the bar's text by the rarity of the crew design, and hides the bar's frame through its
 * alpha.
 */
using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Entities.Crew.Figures;

public partial class CrewFigure
{
    public void UpdateBarTextColorBasedOnRarity()
    {
        if (barText.Exists() && Record?.CharacterDesign is { } design) barText.Color = design.Rarity.RarityColor();
    }

    public void SetBarFrameState(bool state) => SpriteRendererOverride.SetAlpha(barFrame, state ? 1 : 0);
}
