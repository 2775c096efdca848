using System.Globalization;
using System.Text;

namespace Orvane.Runtime;

/// <summary>
/// Reads the marks in a text that change how it looks:
/// <code>
/// &lt;color=lime&gt;...&lt;/color&gt;   a color by name or as #rrggbb
/// &lt;size=8&gt;...&lt;/size&gt;         letters of another size
/// &lt;b&gt;...&lt;/b&gt;                  bold letters
/// &lt;link=rules&gt;...&lt;/link&gt;     a link; a click on it tells "rules"
/// &lt;sprite=item/currency/gas/16&gt;         a picture in the line
/// [cost]                       a picture that the code gave this name, see <see cref="Text.SetPicture"/>
/// </code>
/// They can stand in each other and need not be closed. Whatever else stands in angles or brackets is plain text.
/// </summary>
internal sealed class TextMarkup(Stage stage, IReadOnlyDictionary<string, Sprite> pictures)
{
    /// <summary>Holds the place of a picture among the letters.</summary>
    public const char PicturePlace = '\ufffc';

    private readonly List<(string Name, object Value)> open = [];
    private readonly StringBuilder letters = new();
    private readonly List<TextPiece> pieces = [];
    private int pieceStart;

    /// <summary>The letters without the marks. The pieces cover all of them.</summary>
    public string Read(string text, List<TextPiece> found)
    {
        for (int i = 0; i < text.Length; i++)
        {
            int end = text[i] switch { '<' => text.IndexOf('>', i), '[' => text.IndexOf(']', i), _ => -1 };
            if (end > i && ReadMark(text[i], text[(i + 1)..end])) i = end;
            // A line ends with its feed alone.
            else if (text[i] != '\r') letters.Append(text[i]);
        }
        EndPiece();
        found.Clear();
        found.AddRange(pieces);
        return letters.ToString();
    }

    private bool ReadMark(char bracket, string mark)
    {
        if (bracket == '[')
        {
            if (!pictures.TryGetValue(mark, out Sprite? picture)) return false;
            AddPicture(picture);
            return true;
        }
        if (mark.StartsWith('/')) return Close(mark[1..]);
        int equals = mark.IndexOf('=');
        string name = equals < 0 ? mark : mark[..equals];
        string value = equals < 0 ? "" : mark[(equals + 1)..].Trim('"');
        if (name == "sprite") AddPicture(Find(value));
        else if (ValueOf(name, value) is { } known) Open(name, known);
        else return false;
        return true;
    }

    private Sprite Find(string name)
    {
        if (stage.Sprites.Find(name) is { } sprite) return sprite;
        stage.Run.Log.Error($"A text names the picture '{name}', which does not exist.");
        return stage.Sprites.Missing;
    }

    private static object? ValueOf(string name, string value) => name switch
    {
        "color" => Color.Find(value),
        "size" => float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out float size) && size > 0 ? size : null,
        "b" => true,
        "link" => value,
        _ => null,
    };

    private void Open(string name, object value)
    {
        EndPiece();
        open.Add((name, value));
    }

    private bool Close(string name)
    {
        if (name is not ("color" or "size" or "b" or "link")) return false;
        EndPiece();
        int last = open.FindLastIndex(mark => mark.Name == name);
        if (last >= 0) open.RemoveAt(last);
        return true;
    }

    private void AddPicture(Sprite picture)
    {
        EndPiece();
        letters.Append(PicturePlace);
        EndPiece(picture);
    }

    private void EndPiece(Sprite? picture = null)
    {
        if (letters.Length == pieceStart) return;
        pieces.Add(new(pieceStart, letters.Length)
        {
            Color = (Color?)Current("color"),
            Size = (float?)Current("size"),
            Bold = Current("b") != null,
            Link = (string?)Current("link"),
            Picture = picture,
        });
        pieceStart = letters.Length;
    }

    private object? Current(string name) => open.FindLast(mark => mark.Name == name).Value;
}
