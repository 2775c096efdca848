/*
 * Puts one WheelLine on the screen in Fill, while ShowInfo opens the card for the reward of the
 * row's current record.
 */
using Orvane.Game.Store;

namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>Such a prize. A tap tells what it is.</summary>
public sealed class WheelLineRow : ListRow<WheelLine>
{
    private static readonly Color great = new(1, 0.20392157f, 0.20392157f);

    private Image iconImage = null!;
    private Text itemNameText = null!, noteText = null!;
    private SceneObject shade = null!;

    public void ShowInfo() => InfoCards.ShowInformationOfObjectTypeCurrency(Record.Reward);

    protected override void Fill(WheelLine line)
    {
        iconImage.SetPicture(line.Reward?.GetSpriteForReward());
        itemNameText.Value = line.Words;
        // Set in both cases, so that a row filled anew doesn't keep the red of a great prize.
        itemNameText.Color = line.IsGreat ? great : Color.White;
        noteText.Value = line.Note;
        shade.Active = line.IsShaded;
    }
}
