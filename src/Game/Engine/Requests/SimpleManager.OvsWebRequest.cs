namespace Orvane.Game.Engine.Requests;

public abstract partial class SimpleManager
{
    /// <summary>How a request ended.</summary>
    public sealed class OvsWebRequest
    {
        /// <summary>What the server or the connection had to object; none on success.</summary>
        public string? error;

        public string url = "";

        /// <summary>The text of the reply, whatever its format.</summary>
        public string xmlText = "";

        /// <summary>0 when no reply came.</summary>
        public long responseCode;
    }
}
