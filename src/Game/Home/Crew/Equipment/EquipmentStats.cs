namespace Orvane.Game.Home.Crew.Equipment;

/// <summary>What a piece of equipment adds to one value.</summary>
public sealed class EquipmentStats : Component
{
    private static readonly Color plain = ColorHelper.Lime, bonus = ColorHelper.Red;

    public Image icon = null!;
    public Text text = null!;

    public void UpdateUI(EnhancementType type, double value, bool isBonus)
    {
        icon.SetImageSprite(SharedManager.Instance.GetStatSpriteIconByEnhanceType(type));
        text.Value = Describe(type, value);
        text.Color = isBonus ? bonus : plain;
    }

    public static string Describe(EnhancementType type, double value) =>
        $"{type.ToShortString()} +{value.Written("0.##")}{(type == EnhancementType.Ability ? "%".Translate() : "")}";

    /// <summary>Turrets count their damage in hundredths.</summary>
    public static double ValueOf(ItemDesign design, EnhancementType type, double value) =>
        type == EnhancementType.Attack && design.ModuleType == ModuleType.Turret ? value / 100 : value;
}
