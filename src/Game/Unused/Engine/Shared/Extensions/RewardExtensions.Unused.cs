namespace Orvane.Game.Engine.Shared.Extensions;

public static partial class RewardExtensions
{
    extension(OvResourceGroup entry)
    {
        public string GetFormatString() => "{0} " + entry.GetRawRewardName();

        /// <summary>A sentence with a place for the quantity.</summary>
        public string AsLocalizedString(string stringFormat) => stringFormat.Translate(entry.quantity);
    }
}
