namespace Orvane.Runtime;

/// <summary>One line of a set text: its letters, its width, and how deep below the text's top it begins, stands and ends.</summary>
internal readonly record struct TextLine(int Start, int End, float Width = 0, float Top = 0, float Baseline = 0, float Bottom = 0);

/// <summary>Letters of one line that look alike, or a picture, so far from the line's left end.</summary>
internal readonly record struct TextRun(int Line, float X, TextExtent Extent, TextPiece Piece, string Text);
