using System.Collections;
using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Store.Crates;

/// <summary>A field of a scratch card: a prize under a foil of small blocks that the player rubs away.</summary>
public sealed class ScratchBoxGenerator : Component
{
    private const int BlockSize = 4;

    private const int Stripe = 6;
    private const float ShineSeconds = 2, PauseSeconds = 0.5f, BlocksPerSecond = 120;

    private static readonly Color bright = new(0.62f, 0.66f, 0.74f), dull = new(0.52f, 0.56f, 0.65f);

    public SceneObject container = null!, wonFrame = null!;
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
        (int x, int y) = ((int)MathF.Floor(place.X), (int)MathF.Floor(place.Y));
        if (x >= 0 && y >= 0 && x < blocks.GetLength(0) && y < blocks.GetLength(1) && blocks[x, y].Active) ScratchBlock(x, y);
    }

    /// <summary>Rubs to and fro until all is seen.</summary>
    public void AutoScratch()
    {
        if (!revealed) Run(Scribble());
    }

    /// <summary>Puts a frame around the prize, without the rest of its foil, and lets light run over it, again and again.</summary>
    public void AnimateShineEffect()
    {
        container.Active = false;
        wonFrame.Active = true;
        Stage.Tweens.Change(itemIcon.Object, ShineSeconds + PauseSeconds, share =>
            itemIcon.Values.Set(ShaderController.SineGlowFade,
                Math.Max(0, 1 - Math.Abs(2 * share * (ShineSeconds + PauseSeconds) / ShineSeconds - 1)))).Repeating();
    }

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

    /// <summary>Strokes from corner to corner of a square, each beside the one before, all the way there and back.</summary>
    private IEnumerator Scribble()
    {
        int height = blocks.GetLength(1);
        int reach = Math.Max(height / 4, 1);
        int low = Random.Shared.Next(reach);
        int high = Random.Shared.Next(height - reach, height);
        int first = Random.Shared.Next(low, low + reach);
        int last = Random.Shared.Next(high - reach, high + 1);
        (int from, int to) = DrawEnds();
        (int column, int row, int stroke) = (from, first, first);
        bool isReturning = false;
        float blocksNow = 1;
        foreach (int onward in (int[])[1, -1])
        {
            while (onward > 0 ? stroke <= last : stroke >= first)
            {
                ScratchBlock(Math.Clamp(column, low, high), Math.Clamp(row, low, high));
                for (blocksNow--; blocksNow < 1; blocksNow += BlocksPerSecond * Stage.Clock.Delta) yield return null;
                int way = isReturning ? 1 : -1;
                if (isReturning ? row < to && column > from : row > from && column < to)
                {
                    row += way;
                    column -= way;
                    continue;
                }
                if (isReturning) row++;
                else column++;
                isReturning = !isReturning;
                stroke += onward;
                (from, to) = DrawEnds();
            }
            if (onward < 0) break;
            (from, to) = DrawEnds();
            stroke = last;
            (column, row) = isReturning ? (last, Math.Max(low, row + 1)) : (Math.Min(high, column + 1), last);
        }
        revealed = true;

        (int From, int To) DrawEnds() => (Random.Shared.Next(low, first + 1), Random.Shared.Next(last, high + 1));
    }

    private void ScratchBlock(int x, int y)
    {
        ShowPrize(true);
        blocks[x, y].Active = false;
        if (++scratched >= blocks.Length / 2) revealed = true;
    }
}
