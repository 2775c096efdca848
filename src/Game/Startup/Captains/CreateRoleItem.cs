namespace Orvane.Game.Startup.Captains;

/// <summary>One face among those that a new player can have.</summary>
public sealed class CreateRoleItem : Component
{
    private Image iconImage = null!;
    private Text nameText = null!, genderText = null!;
    private SceneObject selectIconImage = null!;

    public int RoleType { get; private set; }
    public int Gender { get; private set; }
    public Action? ButtonAction { get; private set; }
    public bool IsChosen => Object.Get<Toggle>() is { IsOn: true };

    public void SetData(int roleType, int gender, string name, Action buttonAction)
    {
        nameText.Value = name.Translate();
        genderText.Value = gender == (int)GenderType.Male ? "♂" : "♀";
        RoleType = roleType;
        Gender = gender;
        ButtonAction = buttonAction;
    }

    public void Show(CharacterDesign? captain) =>
        iconImage.SetImageSprite(SpriteManager.Instance.GetSpriteById(captain?.ProfileSpriteId ?? 0), nativeSize: false);

    public void ChangeSelectedState()
    {
        selectIconImage.Active = IsChosen;
        if (!IsChosen) return;
        SoundManager.Instance.PlaySound("UISelect.ogg");
        ButtonAction?.Invoke();
    }
}
