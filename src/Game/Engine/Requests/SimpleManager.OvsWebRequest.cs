using System.Diagnostics.CodeAnalysis;
using Orvane.Model.Shared.Payloads;

namespace Orvane.Game.Engine.Requests;

public abstract partial class SimpleManager
{
    /// <summary>How a request ended.</summary>
    public sealed class OvsWebRequest
    {
        /// <summary>What the server or the connection had to object; none on success.</summary>
        public string? error;

        public string url = "";

        /// <summary>The text of the reply, whatever its format. A packed one is long, so it is unpacked where it is first read.</summary>
        public string xmlText
        {
            get => isPacked ? field = Unpack(field) : field;
            set
            {
                field = value;
                Reply = null;
            }
        } = "";

        /// <summary>The same text, for whoever looks for records in it.</summary>
        [AllowNull] internal Reply Reply { get => field ??= new(xmlText); private set; }

        /// <summary>0 when no reply came.</summary>
        public long responseCode;

        internal bool isPacked;

        private string Unpack(string text)
        {
            isPacked = false;
            try
            {
                return GZipHelper.DecompressToStringFromBase64String(text, out _);
            }
            catch (Exception fault) when (fault is FormatException or InvalidDataException)
            {
                // Whoever wants to read it finds that it can't be.
                return text;
            }
        }
    }
}
