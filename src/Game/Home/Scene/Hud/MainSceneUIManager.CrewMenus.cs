using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>How crew members grow.</summary>
public partial class MainSceneUIManager
{
    /// <summary>Raises a crew member's level for gas. One of the actions runs at the end, the second if the player doesn't want to.</summary>
    public void UpgradeCharacter(CharacterEntity character, Action? closeAction, Action? cancelAction)
    {
        if (character.Character is not { } member) return;
        int cost = CrewGrowth.LevelUpCost(member, ResearchManager.Instance.GetAllResearches());
        int missing = UserManager.stationLogin ? 0 : cost - PlayerShip.TotalGas;
        if (missing <= 0)
        {
            StartCharacterUpgrade(character, closeAction, cost, null);
            TutorialManager.Instance.StepComplete(TutorialStep.TapCharacterUpgradeButton);
            return;
        }
        OvResourceGroup gas = missing.ToGasObject(), price = SharedManager.Instance.GetRidudivRequiredToPurchaseResources(gas).ToRidudivObject();
        AlertController.ShowMissingResourceOptionPanel("Not enough resources".Translate(), gas, price, () => SharedManager.ConvertRidudivToResource(gas, price,
            new(Object, result => StartCharacterUpgrade(character, closeAction, cost, result?.error)), false), cancelAction);
    }

    public void StartCharacterUpgrade(CharacterEntity character, Action? closeAction, int gasCost, OvServerMessage? error)
    {
        if (error != null) AlertController.ShowAlert("Oops".Translate(), error.Message, true, closeAction);
        else CharacterManager.Instance.UpgradeCharacter(character, ended => CharacterUpgradeComplete(character, ended, gasCost, closeAction));
    }

    public void CharacterUpgradeComplete(CharacterEntity character, Outcome ended, int gasCost, Action? endAction)
    {
        if (!ended.Succeeded)
        {
            AlertController.ShowAlert("Oops".Translate(), ended.Message, true, endAction);
            return;
        }
        PlayerShip.TotalGas -= gasCost;
        character.Figure?.SetLevelUpIconState(false);
        PlayerShip.InitializeItemsForCharacter(character.Character!);
        if (selectedCharacter is { } selected) PlayCharacterLevelUpAnimation(selected);
        UpdateAllResourcePanels();
        endAction?.Invoke();
        selectionBlocker.Active = false;
    }

    public void PlayCharacterLevelUpAnimation(CharacterMainEntity character)
    {
        const float JumpsFor = 3.5f;
        if (character.Figure is not { } figure) return;
        if (!TutorialManager.tutorialing) Home?.SetFocusTarget(figure.Object, false, 2, refocusOnShip: true);
        figure.RunLevelUpEffect();
        figure.PlayBounceAnimation();
        SoundManager.Instance.PlaySound("levelUp.ogg", figure.Box.WorldPosition, isGlobal: false);
        SharedManager.Instance.DelayAction(() => character.Figure?.SetControlState(true), JumpsFor);
    }

    /// <summary>Somebody has retired: their figure leaves the ship.</summary>
    public void RemoveCrew(OvCharacter member)
    {
        if (Home?.playerShipEntity is not { } ship || ship.characterEntities.Find(figure => figure.Character?.CharacterId == member.CharacterId) is not { } figure) return;
        ship.characterEntities.Remove(figure);
        CharacterManager.Instance.RemoveCharacter(member.CharacterId);
        if (figure.CurrentRoom is { } room)
        {
            room.RemoveCrew(figure);
            EjectCrew(figure);
        }
        UpdateAllResourcePanels(refreshInventory: true);
        figure.Object?.Destroy();
    }

    /// <summary>The profile of whoever is chosen.</summary>
    public void OpenCharacterProfileMenu()
    {
        if (selectedCharacter is not { } member) return;
        CharacterMenuPanel.Open(member);
        Deselect(selectedObject);
    }
}
