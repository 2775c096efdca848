namespace Orvane.Game.Regional.Novice.Crew;

/// <summary>What a crew member is good for, in a word.</summary>
public sealed class ChinaCharacterTagItem : Component
{
    /// <summary>Tags go from 1 to 10. In the editor they can be chosen.</summary>
    public void SetData(int tag, bool isSelect) => Pending.Note();

    public void SetTagTextColor(Color color) => Pending.Note();
    public void SetTagTextFontSize(int fontSize) => Pending.Note();
}
