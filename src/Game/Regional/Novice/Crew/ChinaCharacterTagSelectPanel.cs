namespace Orvane.Game.Regional.Novice.Crew;

/// <summary>Chooses the tags of a crew member.</summary>
public sealed class ChinaCharacterTagSelectPanel : MenuPanel
{
    /// <summary>Gets the new tags once the server has them.</summary>
    public Action<int>? CharacterTagSelectSuccessAction;

    /// <summary>The tags are bits.</summary>
    public void SelectTag(int characterId, int tagFlags) => Pending.Note();
}
