using System.Collections;
using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Store.Crates;

/// <summary>A field of a scratch card: a prize under a foil of small blocks that the player rubs away.</summary>
public sealed class ScratchBoxGenerator : Component
{
    /// <summary>The side of a block, and how many blocks a fingertip covers to each side.</summary>
    private const int BlockSize = 4, Fingertip = 1;

    private const int Stripe = 6;
    private const float ShineSeconds = 2, PauseSeconds = 0.5f, BlocksPerSecond = 120;

    private static readonly Color bright = new(0.62f, 0.66f, 0.74f), dull = new(0.52f, 0.56f, 0.65f);

    public SceneObject container = null!;
    public Image itemIcon = null!;
    public Text itemText = null!;
    public Template blockTemplate = null!;

    private SceneObject[,] blocks = new SceneObject[0, 0];
    private int scratched;

    /// <summary>Enough is rubbed away to see the prize.</summary>
    public bool revealed { get; private set; }

    private Vector2 Corner => new(container.Box.Rect.X, container.Box.Rect.Y);

    public void SetPrize(SpriteDesign? picture, string number)
    {
        itemIcon.SetPicture(picture);
        itemText.Value = number;
        // A card that fades in would give away what is below the foil.
        ShowPrize(false);
    }

    /// <summary>A finger is on that pixel of the screen.</summary>
    public void Scratch(Vector2 pixel)
    {
        Vector2 place = (container.Box.FromScreen(pixel) - Corner) / BlockSize;
        ScratchBlock((int)MathF.Floor(place.X), (int)MathF.Floor(place.Y));
    }

    /// <summary>Rubs to and fro until all is seen.</summary>
    public void AutoScratch()
    {
        if (!revealed) Run(Scribble());
    }

    /// <summary>Lets light run over the prize, again and again.</summary>
    public void AnimateShineEffect() => Stage.Tweens.Change(itemIcon.Object, ShineSeconds + PauseSeconds, share =>
        itemIcon.Values.Set(ShaderController.SineGlowFade,
            Math.Max(0, 1 - Math.Abs(2 * share * (ShineSeconds + PauseSeconds) / ShineSeconds - 1)))).Repeating();

    protected override void Start()
    {
        blocks = new SceneObject[(int)container.Box.Size.X / BlockSize, (int)container.Box.Size.Y / BlockSize];
        for (int x = 0; x < blocks.GetLength(0); x++)
        {
            for (int y = 0; y < blocks.GetLength(1); y++)
            {
                Image block = blockTemplate.Create<Image>(container);
                block.Color = (x + y) % Stripe < Stripe / 2 ? bright : dull;
                block.Box.Offset = Corner + new Vector2(x + 0.5f, y + 0.5f) * BlockSize;
                blocks[x, y] = block.Object;
            }
        }
    }

    private void ShowPrize(bool isShown) => itemIcon.Object.Active = itemText.Object.Active = isShown;

    private IEnumerator Scribble()
    {
        int width = blocks.GetLength(0);
        int height = blocks.GetLength(1);
        // Along every second diagonal.
        float blocksNow = 1;
        for (int diagonal = 0; diagonal < width + height; diagonal += 2)
        {
            for (int i = 0; i <= diagonal; i++)
            {
                int x = diagonal % 4 == 0 ? i : diagonal - i;
                int y = diagonal - x;
                if (x >= width || y >= height) continue;
                ScratchBlock(x, y);
                for (blocksNow--; blocksNow < 1; blocksNow += BlocksPerSecond * Stage.Clock.Delta) yield return null;
            }
        }
        revealed = true;
    }

    private void ScratchBlock(int atX, int atY)
    {
        int width = blocks.GetLength(0);
        int height = blocks.GetLength(1);
        if (atX < -Fingertip || atY < -Fingertip || atX >= width + Fingertip || atY >= height + Fingertip) return;
        ShowPrize(true);
        for (int x = Math.Max(0, atX - Fingertip); x <= Math.Min(width - 1, atX + Fingertip); x++)
        {
            for (int y = Math.Max(0, atY - Fingertip); y <= Math.Min(height - 1, atY + Fingertip); y++)
            {
                if (!blocks[x, y].Active) continue;
                blocks[x, y].Active = false;
                scratched++;
            }
        }
        if (scratched >= width * height / 2) revealed = true;
    }
}
