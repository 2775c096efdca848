namespace Orvane.Game.Engine.Media;

/// <summary>Where the table of pictures comes from.</summary>
public sealed partial class SpriteManager
{
    /// <summary>Reads the table as it was stored the last time.</summary>
    public void LoadSprites(OvsDownloadCompletionHandler? handler, bool forceThreadedExecution = true) => Pending.Fail(handler);

    public void DownloadSprites(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);

    public void ParseSprites(string xml) => Pending.Note();
    public void ParseSprite(string xml) => Pending.Note();

    /// <summary>The first design of a key or an id counts.</summary>
    public void ReadFromContainer(SpriteContainer container) => Pending.Note();

    public override void OnParsingDesignFromUnionContainer(AllDesignsUnionContainer container) => Pending.Note();
}
