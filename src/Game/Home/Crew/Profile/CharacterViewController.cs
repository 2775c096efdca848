/*
 * Shows a crew design as three stacked parts and, when pressed, its values in statsPanel.
 * SetDesign stores the design, lays out the parts and rewrites the values if they are open
 * already. A press arrives through OnPointer, which darkens the parts and opens the values; the
 * release only brings back the colour.
 */
using Orvane.Game.Visuals.Core;
using Orvane.Game.Visuals.Crew;

namespace Orvane.Game.Home.Crew.Profile;

/// <summary>A card that shows a crew design, and its values when it is pressed.</summary>
public sealed partial class CharacterViewController : Component, IPointerListener
{
    private static readonly Color pressedColor = new(0.5f, 0.5f, 0.5f);

    public CharacterDesign? myDesign;
    public SceneObject head = null!, body = null!, leg = null!;
    public CharacterStatsPanel statsPanel = null!;

    /// <summary>
    /// The order must follow the numbers of CharacterPartType, which SetDesignViews uses as an
    /// index. It also runs from top to bottom, which the stacking reverses.
    /// </summary>
    private SceneObject[] Parts => [head, body, leg];

    public void SetDesign(CharacterDesign? newDesign)
    {
        myDesign = newDesign;
        SetDesignViews();
        if (statsPanel.Object.Active) ShowStats();
    }

    /// <summary>Stacks the legs, the body and the head from the card's lower edge upward.</summary>
    public void SetDesignViews()
    {
        if (myDesign == null) return;
        foreach (OvCharacterPart part in myDesign.CharacterParts)
            Parts[(int)part.CharacterPartType].GetOrAdd<CharacterPartControl>().SetPart(part);
        // With a card 100 high and legs 30 high, the floor starts at -50, the legs are centred at
        // -35, and the body begins at -20.
        float floor = -leg.Parent!.Box.Size.Y / 2;
        foreach (SceneObject part in Parts.Reverse())
        {
            float height = part.Box.Size.Y;
            part.Box.Position = new(0, floor + height / 2);
            floor += height;
        }
    }

    public void ShowStats()
    {
        if (myDesign is not { } design) return;
        statsPanel.Object.Active = true;
        statsPanel.design = design;
        CrewValues.Write(statsPanel, design);
    }

    public void HideStats() => statsPanel.Object.Active = false;

    public void OnPointerDown()
    {
        Paint(pressedColor);
        ShowStats();
    }

    /// <summary>The values stay until somebody closes them.</summary>
    public void OnPointerUp() => Paint(Color.White);

    void IPointerListener.OnPointer(PointerEvent e)
    {
        if (e.Moment == PointerMoment.Down) OnPointerDown();
        else if (e.Moment == PointerMoment.Up) OnPointerUp();
    }

    protected override void Start() => SetDesignViews();

    private void Paint(Color color)
    {
        foreach (SceneObject part in Parts) SpriteRendererOverride.SetColor(part, color);
    }
}
