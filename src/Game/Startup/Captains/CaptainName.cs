using Orvane.Game.Net.Account;
using Orvane.Model.Rules;

namespace Orvane.Game.Startup.Captains;

/// <summary>
/// A new captain's name. The server is asked as soon as the player stops typing, and offers another one when it is taken.
/// </summary>
public sealed class CaptainName : Component
{
    private readonly TextField playerNameInputField = null!;
    private readonly Image playerNameInputFieldBox = null!, playerNameInputStatusIcon = null!;
    private readonly SceneObject playerNameInputStatusPanel = null!;
    private readonly Text playerNameInputStatusText = null!, confirmPlayerNameButtonText = null!;
    private readonly Button confirmPlayerNameButton = null!;
    private float untilCheck;
    private bool inputNameValidated, skipChooseShip;

    /// <summary>Hears whether the player has a ship already.</summary>
    public Action<bool>? Confirmed { get; set; }

    protected override void OnEnable()
    {
        playerNameInputField.Value = "";
        InputFieldEdited("");
        untilCheck = 0;
        playerNameInputFieldBox.SetPicture(SpriteManager.GetSpriteByKey("OptionLoginBox"));
        Stage.Selection.Select(playerNameInputField.Object);
    }

    protected override void Update()
    {
        if (untilCheck <= 0) return;
        untilCheck -= Stage.Clock.Delta;
        if (untilCheck <= 0) SubmitNameAndValidate(autoConfirm: false);
    }

    private void InputFieldEdited(string name)
    {
        inputNameValidated = false;
        playerNameInputStatusPanel.Active = false;
        confirmPlayerNameButton.Interactable = name.Trim().Length > 0;
        confirmPlayerNameButtonText.Value = "Confirm".Translate();
        untilCheck = FeatureManager.usernameValidationInterval;
    }

    /// <summary>Enter only asks about the name. It counts when the player confirms it.</summary>
    private void InputName()
    {
        SoundManager.Click();
        SubmitNameAndValidate(autoConfirm: false);
    }

    private void ConfirmName()
    {
        confirmPlayerNameButton.Interactable = false;
        if (inputNameValidated) Confirmed?.Invoke(skipChooseShip);
        else SubmitNameAndValidate(autoConfirm: true);
    }

    private void SubmitNameAndValidate(bool autoConfirm)
    {
        untilCheck = 0;
        string name = playerNameInputField.Value.Trim();
        if (name.Length == 0 || Names.Refuse(name) != null)
        {
            ShowStatus(isValid: false, name.Length == 0 ? "Invalid".Translate() : Names.Refuse(name)!);
            return;
        }
        UserManager.Instance.ValidateUser(name, this.WhileHere<(string Suggestion, bool HasShip)>(ended =>
        {
            // The player has gone on typing.
            if (name != playerNameInputField.Value.Trim()) return;
            if (!ended.Succeeded) ShowStatus(isValid: false, ended.Message);
            else if (ended.Value.Suggestion.Length > 0) Suggest(ended.Value.Suggestion, autoConfirm);
            else
            {
                skipChooseShip = ended.Value.HasShip;
                ShowStatus(isValid: true, "Valid".Translate());
                if (autoConfirm) Confirmed?.Invoke(skipChooseShip);
            }
        }));
    }

    private void Suggest(string name, bool asks)
    {
        string marked = $"<color=yellow>{name}</color>";
        playerNameInputField.Value = name;
        untilCheck = 0;
        ShowStatus(isValid: false, "Username already taken. Try {0} instead?".Translate(marked));
        confirmPlayerNameButton.Interactable = true;
        confirmPlayerNameButtonText.Value = "使用 {0}".Translate(name);
        if (asks)
            AlertController.ShowOptionPanel("Oops".Translate(),
                "That username is already taken, do you want to use {0} instead?".Translate(marked),
                agrees => { if (agrees) SubmitNameAndValidate(autoConfirm: true); }, "Yes".Translate(), "Retry".Translate());
    }

    private void ShowStatus(bool isValid, string status)
    {
        inputNameValidated = isValid;
        playerNameInputStatusPanel.Active = true;
        playerNameInputFieldBox.SetPicture(SpriteManager.GetSpriteByKey(isValid ? "OptionLoginBox" : "InvalidInputBox"));
        playerNameInputStatusIcon.SetPicture(SpriteManager.GetSpriteByKey(isValid ? "BF_Tick" : "InvalidIcon"));
        playerNameInputStatusText.Value = status;
        playerNameInputStatusText.Color = isValid ? ColorHelper.Lime : ColorHelper.Red;
        confirmPlayerNameButton.Interactable = isValid;
        confirmPlayerNameButtonText.Value = "Confirm".Translate();
    }
}
