using Orvane.Game.Home.Crew.Equipment;
using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.Home.Items.Combine;

/// <summary>A piece of gear that the player may give up.</summary>
public sealed class UpgradeIngredientSelection : Component
{
    public OvItem? item;
    public Image frame = null!, image = null!;
    public SceneObject highlight = null!, tick = null!;
    public Text statText = null!;
    public bool selected;
    public Action<UpgradeIngredientSelection>? selectAction;

    public void Initialize(OvItem newItem, Action<UpgradeIngredientSelection> action)
    {
        item = newItem;
        selectAction = action;
        if (selected) ToggleSelectionDisplay();
        Color color = item.ItemDesign!.Rarity.RarityColor();
        frame.Color = color;
        highlight.Get<Image>()?.Color = color;
        image.SetPicture(item.ItemDesign.ImageSprite);
        string bonus = item.BonusEnhancementType == EnhancementType.None
            ? "" : EquipmentStats.Describe(item.BonusEnhancementType, item.BonusEnhancementValue);
        statText.Value = $"{bonus}\n{ItemTolls.WearerOf(My.Ship, item)?.CharacterName}".Trim();
    }

    public void ItemSelected() => selectAction?.Invoke(this);

    public void ToggleSelectionDisplay()
    {
        selected = !selected;
        highlight.Active = tick.Active = selected;
    }
}
