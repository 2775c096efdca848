using System.Text;

namespace Orvane.Game.Engine.Requests;

public abstract partial class SimpleManager
{
    /// <summary>A form that begins with what the older services expect.</summary>
    public static Dictionary<string, string> NewPostForm() => new() { ["Content-Type"] = "text/xml; charset=utf-8" };

    /// <summary>With editorOnly nothing is kept on a player's machine.</summary>
    public void SaveXml(string filename, string xmlText, bool editorOnly)
    {
        if (!editorOnly) SaveXml(filename, xmlText);
    }

    /// <summary>Hands over the text of a file: an empty one when the file is missing, none when it can't be read.</summary>
    public void LoadXML(string filename, Action<OvsWebRequest?> loadCompleteDel) =>
        SharedManager.Instance.RunActionAsync(() =>
        {
            OvsWebRequest? file = null;
            try
            {
                file = new() { xmlText = HasFile(filename) ? Read(filename) : "" };
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                GameRun.Current.Log.Error(error);
            }
            SharedManager.Instance.SendTaskToMainThread(() => loadCompleteDel(file));
        });

    public void ReadJson(Action<Outcome>? del, OvsWebRequest webRequest, string jsonName,
        Action<string> parse, bool saveJSON = false, bool forceThreadedExecution = false) =>
        SharedManager.Instance.RunActionAsync(() =>
        {
            string? error = null;
            try
            {
                parse(webRequest.xmlText);
                if (saveJSON) SaveXml(jsonName, webRequest.xmlText);
            }
            catch (Exception fault)
            {
                GameRun.Current.Log.Error(fault);
                error = "一个文件解析出错了，请重试.".Translate();
            }
            Report(error, forceThreadedExecution, del);
        }, forceThreadedExecution);

    /// <summary>Eight binary digits for each character.</summary>
    public static string StringToBinary(string text)
    {
        string digits = string.Concat(text.Select(static letter => $"{(int)letter:b8}"));
        if (digits.Length % 8 != 0) OvsDebug.LogError("Something is wrong.");
        return digits;
    }

    public static string BinaryToString(string digits) =>
        Encoding.ASCII.GetString([.. digits.Chunk(8).Select(static eight => Convert.ToByte(new string(eight), 2))]);
}
