namespace Orvane.Game.Engine.Media;

/// <summary>Where the table of backgrounds comes from. What is read is added to what is there.</summary>
public sealed partial class SceneViewManager
{
    public void LoadBackgrounds(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);

    public void DownloadBackgrounds(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);

    public void ParseBackgrounds(string xml) => Pending.Note();
    public void ParseBackground(string xml) => Pending.Note();
    public void ReadFromContainer(BackgroundContainer container) => Pending.Note();
    public override void OnParsingDesignFromUnionContainer(AllDesignsUnionContainer container) => Pending.Note();
}
