namespace Orvane.Game.Engine.Shared.Extensions;

public static partial class BoxExtensions
{
    /// <summary>The same margin on all sides.</summary>
    public static Box TopBotRightLeft(this Box rectangle, float value) => rectangle.Top(value).Bottom(value).Right(value).Left(value);
}
