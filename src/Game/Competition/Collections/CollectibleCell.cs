namespace Orvane.Game.Competition.Collections;

/// <summary>The picture of something that can be collected: its shadow until the player has it.</summary>
public abstract class CollectibleCell<T> : ListRow<Collectible<T>>
{
    /// <summary>Nearly black, since most badges have the same outline.</summary>
    private static readonly Color missing = new(0.07f, 0.07f, 0.08f);

    protected Image picture = null!;

    private Text nameText = null!;

    protected abstract SpriteDesign? PictureOf(T design);
    protected abstract string NameOf(T design);

    protected virtual string StoryOf(T design) => "";

    /// <summary>What a click tells of it. Without it, the player may read what it is, but sees no picture.</summary>
    protected virtual void Explain(T design) =>
        AlertController.ShowAlert(new(NameOf(design), StoryOf(design), Sprite: Record.IsOwn ? PictureOf(design) : null));

    protected override void Fill(Collectible<T> record)
    {
        picture.SetPicture(PictureOf(record.Design));
        picture.Color = record.IsOwn ? Color.White : missing;
        nameText.Value = NameOf(record.Design);
    }

    private void ShowInfo() => Explain(Record.Design);
}
