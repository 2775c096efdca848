using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Startup.Captains;

/// <summary>Who the player is: one of six captains of the ship's own people, and a name that nobody else has.</summary>
public sealed partial class CreateRoleSceneController
{
    private static readonly string[] roleNames = ["靓仔", "可人儿", "百万富翁"];

    private readonly CreateRoleItem[] roleItems = [];
    private SceneObject nameRoot = null!;

    /// <summary>Keeps the ships still while a menu lies over them.</summary>
    private SceneObject roleMaskBtn = null!;

    private TextField nameInputField = null!;
    private Button confirmBtn = null!;
    private Text captainText = null!;
    private bool takesWhatComes, isOpen;

    /// <summary>Takes the first ship and a random name at once, for runs without a player.</summary>
    public void TakeWhatComes()
    {
        if (takesWhatComes) return;
        takesWhatComes = true;
        AskForName(OnCreateRoleButtonClicked);
    }

    /// <summary>What the chosen captain is good at.</summary>
    public void ShowCaptainInfo()
    {
        if (Captain(Array.IndexOf(roleItems, Chosen)) is { } captain) CharacterInfoPopupPanel.Open(captain);
    }

    /// <summary>A press beside a captain's card.</summary>
    public void OnRoleMaskBtnClick() => CharacterInfoPopupPanel.Shown?.HandleClose();

    public void RandomName() => AskForName(null);

    public void OnCreateRoleButtonClicked()
    {
        // Enter still finds the button while the page turns.
        if (!storyObjects[ChoicePage].AcceptsPointer) return;
        string name = nameInputField.Value.Trim();
        if (name.Length == 0)
        {
            AlertController.ShowAlert("提示".Translate(), "名字不能为空".Translate(), closeAction: nameInputField.Select);
            return;
        }
        AlertController.ShowWaitPanel();
        CreateRoleItem chosen = Chosen;
        UserManager.Instance.CreateRoleRequest(ShipChosen, chosen.Gender, chosen.RoleType, name, ships.ShipDesignId);
    }

    private CreateRoleItem Chosen => Array.Find(roleItems, item => item.IsChosen) ?? roleItems[0];

    private void InitCaptains()
    {
        for (int i = 0; i < roleItems.Length; i++) roleItems[i].SetData(i / 2 + 1, i % 2 + 1, roleNames[i / 2], OnCreateRoleItemClicked);
        ships.Changed = UpdateCaptains;
    }

    /// <summary>Whoever compares captains sees each one's card, but not before they have looked at the scene.</summary>
    private void OnCreateRoleItemClicked()
    {
        ShowCaptain();
        if (isOpen) ShowCaptainInfo();
        isOpen = true;
    }

    private void UpdateCaptains()
    {
        for (int i = 0; i < roleItems.Length; i++) roleItems[i].Show(Captain(i));
        ShowCaptain();
    }

    private void ShowCaptain() =>
        captainText.Value = Captain(Array.IndexOf(roleItems, Chosen))?.CharacterDesignDescription ?? "";

    /// <summary>Each of the three role types as a man and as a woman.</summary>
    private CharacterDesign? Captain(int index) =>
        CaptainOf((GenderType)(index % 2 + 1), (RaceType)(index / 2 + 1), ships.ShipChoice);

    private void ShipChosen(Outcome ended)
    {
        AlertController.HideWaitPanel();
        if (!ended.Succeeded)
        {
            AlertController.ShowAlert("提示".Translate(), ended.Message);
            return;
        }
        // The channel hears of the captain before the game has loaded again.
        My.User.Name = nameInputField.Value.Trim();
        if (takesWhatComes) SetOff();
        else ContinueStory();
    }

    private void AskForName(Action? then)
    {
        SetNameInteractable(false);
        UserManager.Instance.CreateRoleRandomNameRequest(this.WhileHere<string>(reply =>
        {
            SetNameInteractable(true);
            if (reply.Succeeded) nameInputField.Value = OvJsonObject.Create<Suggestion>(reply.Value)?.UserName ?? "";
            else AlertController.ShowError(reply.Message);
            then?.Invoke();
        }));
    }

    private void SetNameInteractable(bool value) => nameRoot.Interactable = confirmBtn.Object.Interactable = value;

    private sealed class Suggestion : OvJsonObject
    {
        public string UserName { get; set; } = "";
    }
}
