namespace Orvane.Game.Engine.Menus.Requirements;

/// <summary>One condition, with a tick when the player meets it and a cross when they don't.</summary>
public sealed class RequirementsConditionElement : Component
{
    private static readonly Color met = ColorHelper.Lime;

    public Image statusIcon = null!, icon = null!;
    public Text text = null!;

    public bool SetConditionDisplay(OvRequirement newRequirement)
    {
        (string words, SpriteDesign? picture) = RequirementText.Of(newRequirement);
        text.Value = words;
        icon.ShowAny(picture);

        bool isMet = RequirementsHelper.CheckRequirementSatisfied(newRequirement);
        text.Color = isMet ? met : Color.White;
        statusIcon.SetPicture(SpriteManager.GetSpriteByKey(isMet ? "BF_Tick" : "Icon_RedCross"));
        statusIcon.Color = isMet ? Color.White : ColorHelper.Red;
        return isMet;
    }
}
