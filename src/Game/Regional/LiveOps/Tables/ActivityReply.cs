namespace Orvane.Game.Regional.LiveOps.Tables;

/// <summary>How the player stands in an activity. Instead of the message, a refusal holds a text for the player.</summary>
public abstract class ActivityReply<T> : OvJsonObject
{
    /// <summary>1 when all went well.</summary>
    public int Code { get; set; }

    public T? Msg { get; set; }
}
