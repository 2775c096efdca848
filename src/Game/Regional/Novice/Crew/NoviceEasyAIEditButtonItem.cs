/*
 * Draws one row of ready-made orders with icon, texts, a color for boldness and a mark when they
 * are in use.
 */
using Orvane.Game.Home.Items;

namespace Orvane.Game.Regional.Novice.Crew;

/// <summary>Ready-made orders to choose. Their color tells how bold they are.</summary>
public sealed class NoviceEasyAIEditButtonItem : ListRow<OfferedOrders>
{
    private static readonly Color[] boldness = [new(40 / 255f, 216 / 255f, 49 / 255f), new(1, 170 / 255f, 0),
        new(217 / 255f, 33 / 255f, 33 / 255f)];

    private Image icon = null!, typeMark = null!;
    private Text titleText = null!, descriptionText = null!;
    private SceneObject useImage = null!;

    protected override void Fill(OfferedOrders record)
    {
        // The book's picture stands in when the orders have no sprite of their own.
        icon.SetPicture(SpriteManager.GetSpriteByKey(record.Design.SpriteKey)
            ?? ItemManager.Instance.GetItemDesignByID(record.Design.ItemDesignId)?.ImageSprite);
        titleText.Value = record.Design.Name?.Translate() ?? "";
        descriptionText.Value = record.Design.Description?.Translate() ?? "";
        // An AIType outside 0 to 2 gives the default value, which fails the test on A, so the mark
        // keeps its color.
        if (boldness.ElementAtOrDefault(record.Design.AIType) is { A: > 0 } color) typeMark.Color = color;
        useImage.Active = record.IsInUse;
    }
}
