using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items;
using Orvane.Game.Store.Crates;

namespace Orvane.Game.Adventure.Story;

/// <summary>One of the answers. Any number can be picked.</summary>
public sealed class QuizButton : Component
{
    public PrizePicture picture = null!;
    public Image frame = null!;
    public Text nameText = null!, typeText = null!;

    public OvResourceGroup answer { get; private set; } = null!;
    public bool selected { get; private set; }

    public void SetAnswer(OvResourceGroup option)
    {
        answer = option;
        selected = false;
        picture.Show(option);
        if (option.resourceType == CurrencyType.Character
            && CharacterManager.Instance.GetCharacterDesignByID(option.resourceId) is { } somebody)
            ShowNames(somebody.CharacterDesignName, somebody.RarityString);
        else if (option.resourceType == CurrencyType.Item && ItemManager.Instance.GetItemDesignByID(option.resourceId) is { } thing)
            ShowNames(thing.ItemDesignName, thing.ItemSubType == 0 ? "" : thing.ItemSubType.ToReadableString());
        else ShowNames("", "");
        UpdateButtonState();
    }

    private void ShowNames(string name, string kind)
    {
        nameText.Value = name.Translate();
        typeText.Value = kind.Translate();
    }

    private void UpdateButtonState() => frame.SetFrame(SpriteManager.GetSpriteByKey(selected ? "NewBankWindow2" : "NewBankWindow1"));

    private void QuizOptionSelected()
    {
        selected = !selected;
        UpdateButtonState();
    }
}
