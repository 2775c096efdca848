using Orvane.Game.Ai.Owners;
using Orvane.Game.Entities;

namespace Orvane.Game.Ai;

/// <summary>Shows the orders that a book holds, and writes them over those of a room or a crew member.</summary>
public sealed partial class AIItemPanel : Component
{
    public Text titleText = null!, descriptionText = null!, limitText = null!, applyButtonText = null!;
    public Image titleIcon = null!;
    public ScrollList contentList = null!;
    public Button applyButton = null!;

    private OvItem? aiItem;
    private AiOwner? target;
    private int beginnerAIId;
    private Action<bool>? closeAction;

    /// <summary>Shows the player's book for a room or a crew member. The action hears whether they have taken the orders over.</summary>
    public void ShowAIItemPanel(OvItem item, GameEntity? newTargetEntity, Action<bool>? newCloseAction) =>
        Show(item.ItemDesign!, item, newTargetEntity, 0, newCloseAction);

    /// <summary>Gives the orders to whom the book was opened for, or keeps it for others.</summary>
    public void ApplyAI()
    {
        if (aiItem != null) AIManager.Instance.CopyAIBookItem(aiItem);
        if (target == null)
        {
            AlertController.ShowAlert("AI Copied".Translate(),
                "You have copied the AI commands recorded in this item! Paste them on your desired room or crew in their AI menu.".Translate());
            return;
        }
        target.AskToForget(titleText.Value, () =>
        {
            Action<Outcome> ended = this.WaitThen(() => HidePanel(pasted: true));
            if (beginnerAIId != 0) target.UsePreset(beginnerAIId, ended);
            else target.Use(aiItem!, ended);
        });
    }

    public void HidePanel(bool pasted)
    {
        Action<bool>? told = closeAction;
        closeAction = null;
        aiItem = null;
        target = null;
        Object.Active = false;
        told?.Invoke(pasted);
    }

    private void Close() => HidePanel(pasted: false);

    private void Show(ItemDesign design, OvItem? item, GameEntity? entity, int presetId, Action<bool>? closed)
    {
        aiItem = item;
        target = AiOwner.Of(entity);
        beginnerAIId = presetId;
        closeAction = closed;
        titleText.Value = design.ItemDesignName;
        titleText.Color = design.Rarity.RarityColor();
        titleIcon.SetPicture(design.ImageSprite);
        descriptionText.Value = design.ItemDesignDescription;
        BookLine[] lines = BookLine.Of(design.ItemDesignId, target);
        contentList.Show(lines);
        // What beginners are given is remembered whole.
        limitText.Value = target == null || presetId != 0 ? "" : BookLine.TellLimit(lines.Length) ?? "";
        applyButtonText.Value = (target == null ? "Copy AI" : "Apply").Translate();
        // A book that the player doesn't own can only be read.
        applyButton.Interactable = item != null || (target != null && presetId != 0);
        Object.Active = true;
    }
}
