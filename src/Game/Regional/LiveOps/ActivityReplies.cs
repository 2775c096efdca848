using System.Text.Json;

namespace Orvane.Game.Regional.LiveOps;

/// <summary>
/// Reads what the activities' pages answer. A refusal has a text for the player in the place of the state:
/// <code>
/// ActivityService.Instance.ThemeRewardForChina(id, this.WhileHere&lt;string&gt;(ended =>
/// {
///     Outcome&lt;ThemeActivityInfo&gt; reply = ActivityReplies.Read&lt;ThemeActivityInfo&gt;(ended);
///     AlertController.ShowFailure(reply);
///     ...
/// </code>
/// </summary>
public static class ActivityReplies
{
    /// <param name="isQuoted">A refusal is told in quotation marks, as the server's own words.</param>
    public static Outcome<T> Read<T>(Outcome<string> ended, bool isQuoted = false) where T : OvJsonObject, new()
    {
        if (!ended.Succeeded) return ended.Error;
        if (!IsGood(ended.Value, out string refusal))
            return new OvServerMessage(isQuoted && refusal.Length > 0 ? $"\"{refusal}\"" : refusal);
        if (OvJsonObject.Create<T>(ended.Value) is { } reply) return new(reply);
        GameRun.Current.Log.Error($"({typeof(T).Name}) {SimpleManager.Unreadable}");
        return new OvServerMessage("An XML Parse error has occurred. Please try again.".Translate());
    }

    /// <summary>Only the number 1 stands for yes, not its text.</summary>
    public static bool IsGood(string reply) => IsGood(reply, out _);

    private static bool IsGood(string reply, out string refusal)
    {
        Cover? cover = OvJsonObject.Create<Cover>(reply);
        refusal = cover?.Msg.ToString() ?? "";
        return cover is { Code.ValueKind: JsonValueKind.Number } && cover.Code.GetRawText() == "1";
    }

    private sealed class Cover : OvJsonObject
    {
        public JsonElement Code { get; set; }
        public JsonElement Msg { get; set; }
    }
}
