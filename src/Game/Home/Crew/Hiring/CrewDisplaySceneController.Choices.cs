using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Net.Transport;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.Home.Crew.Hiring;

/// <summary>What the player does with whoever came.</summary>
public sealed partial class CrewDisplaySceneController
{
    /// <summary>The redraw button. Whoever stands there stays aboard.</summary>
    public void RedrawCrew()
    {
        if (!Recruiting.HasPlace()) return;
        DrawDesign draw = Subject.Draw;
        Recruiting.AskToDraw(draw, () => Recruiting.CrewPurchaseConfirmed(this, draw, Replace), displayedCharacterEntity == null ? ""
            : $"\n<color=red>({"This does not fire the current drawn crew!".Translate()})</color>");
    }

    /// <summary>The fire button.</summary>
    public void FireCrew()
    {
        if (displayedCharacterEntity == null) return;
        OvMainCharacter newcomer = Subject.Character;
        OvResourceGroup refund = CrewGrowth.Refund(newcomer.CharacterDesign!.Rarity);
        AlertController.Ask(CrewTolls.Fire(My.Ship, newcomer), "Fire Crew".Translate(), CrewQuarters.QuestionBeforeFiring(newcomer, refund),
            () => SendAway(newcomer));
    }

    private void SendAway(OvMainCharacter newcomer)
    {
        CharacterManager.Instance.DeleteCharacter(newcomer.CharacterId, AlertController.WaitThen(() =>
        {
            if (!this.Exists()) return;
            crewPurchaseDoneButtonText.Value = "Return".Translate().ToUpperInvariant();
            HidePurchasedCrew(static () => { });
        }));
    }

    private void Replace(OvMainCharacter newcomer)
    {
        AlertController.HideAlert();
        Take(Subject with { Character = newcomer });
        if (displayedCharacterEntity == null) DisplayCrew(newcomer);
        else HidePurchasedCrew(() => DisplayCrew(newcomer));
    }

    private void HidePurchasedCrew(Action endAction)
    {
        ShowChoices(false);
        rarityRoutine?.Stop();
        crewNamePanel.Active = crewPurchaseInfoPanel.Active = false;
        storedText.Value = "";
        SharedManager.Instance.DoFadePanel(crewPurchaseLight, 0, FadeSeconds);
        SharedManager.Instance.DestroyAllChildObjects(crewPurchaseContainer);
        displayedCharacterEntity = null;
        Teleport("TeleportAnimationSent", () =>
        {
            ShowChoices(true);
            endAction();
        });
    }

    /// <summary>The buttons come with the first one. While somebody leaves or arrives they wait.</summary>
    private void ShowChoices(bool areOffered)
    {
        isReady = areOffered;
        crewPurchaseDoneButton.Object.Active |= isReady;
        redrawCrewButton.Object.Active |= isReady && MayChoose;
        fireCrewButton.Object.Active = redrawCrewButton.Object.Active;
        crewPurchaseDoneButton.Interactable = isReady;
        fireCrewButton.Interactable = isReady && displayedCharacterEntity != null;
        Recruiting.TellPromise(heroDrawText, Subject.Draw);
        heroDrawText.Object.Active &= redrawCrewButton.Object.Active;
    }
}
