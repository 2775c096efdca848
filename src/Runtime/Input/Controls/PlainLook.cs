namespace Orvane.Runtime;

/// <summary>What the parts of controls look like before a style gives them pictures.</summary>
internal static class PlainLook
{
    public static readonly Color Ground = Color.Parse("#141a2d"), Mark = Color.Parse("#2f9bd2"), Knob = Color.Parse("#bfcfd6");
}
