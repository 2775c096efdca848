namespace Orvane.Game.Visuals.Crew;

/// <summary>A card that shows a crew design, and its values while it is pressed.</summary>
public sealed class CharacterViewController : Component
{
    public CharacterDesign? myDesign;

    public void SetDesign(CharacterDesign? newDesign)
    {
        myDesign = newDesign;
        SetDesignViews();
    }

    public void SetDesignViews() => Pending.Note();
    public void ShowStats() => Pending.Note();
    public void HideStats() => Pending.Note();
}
