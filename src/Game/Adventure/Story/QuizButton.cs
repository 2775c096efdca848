using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Items;

namespace Orvane.Game.Adventure.Story;

/// <summary>One of the answers. Any number can be picked.</summary>
public sealed class QuizButton : Component
{
    public SceneObject container = null!;
    public Image frame = null!;
    public Text nameText = null!, typeText = null!;

    public OvResourceGroup answer { get; private set; } = null!;
    public bool selected { get; private set; }

    public void SetAnswer(OvResourceGroup option)
    {
        answer = option;
        if (option.resourceType == CurrencyType.Character && CharacterManager.Instance.GetCharacterDesignByID(option.resourceId) is { } somebody)
        {
            OvCharacter member = new() { CharacterDesignId = somebody.CharacterDesignId, CharacterName = somebody.CharacterDesignName, Level = 1 };
            member.InitializeCharacter();
            CrewCards.Stand(container, member);
            Name(somebody.CharacterDesignName, somebody.RarityString);
        }
        else if (option.resourceType == CurrencyType.Item && ItemManager.Instance.GetItemDesignByID(option.resourceId) is { } thing)
        {
            Stage.Templates.Create("GenericCenterObject", container).SetImageSprite(thing.ImageSprite);
            Name(thing.ItemDesignName, thing.ItemSubType == 0 ? "" : thing.ItemSubType.ToReadableString());
        }
        UpdateButtonState();
    }

    private void Name(string name, string kind)
    {
        nameText.Value = name.Translate();
        typeText.Value = kind.Translate();
    }

    private void UpdateButtonState() => frame.SetFrame(SpriteManager.GetSpriteByKey(selected ? "NewBankWindow2" : "NewBankWindow1"));

    private void QuizOptionSelected()
    {
        SoundManager.Click();
        selected = !selected;
        UpdateButtonState();
    }
}
