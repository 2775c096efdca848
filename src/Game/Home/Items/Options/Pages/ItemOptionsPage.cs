using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Home.Crew.Profile;

namespace Orvane.Game.Home.Items.Options.Pages;

/// <summary>One of the things that can be done with an item. It takes the place of the buttons in the panel.</summary>
public abstract class ItemOptionsPage : Component
{
    protected ItemOptionsMenuPanel Panel => field ??= Object.GetAbove<ItemOptionsMenuPanel>()!;
    protected OvMainItem Item => Panel.Item;
    protected ItemDesign Design => Panel.Design;

    /// <summary>The player's crew by name, the captain first.</summary>
    protected static IEnumerable<OvCharacter> OwnCrew =>
        OvCharacter.ByName(My.Ship.Characters.Where(static member => member.IsOwnedByPlayer))
            .OrderByDescending(static member => member.IsCaptain);

    /// <summary>A click on them tells who they are.</summary>
    protected static CrewFigure CreateFigure(TargetPicker picker, OvCharacter member)
    {
        picker.nameText.Value = $"{member.CharacterName} {"Lv.{0}".Translate(member.Level)}";
        CrewFigure figure = CrewCards.CreateFigure(picker.container, member, isTouched: true).Figure!;
        figure.showsStats = figure.showStatsViaProfile = true;
        return figure;
    }

    protected static void TellOfNoTarget() => AlertController.ShowAlert("No Targets Available".Translate(),
        "There are currently no valid targets for this item!".Translate(), isError: true);
}
