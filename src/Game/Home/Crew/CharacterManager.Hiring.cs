namespace Orvane.Game.Home.Crew;

/// <summary>Ways to somebody new.</summary>
public sealed partial class CharacterManager
{
    /// <summary>Hires somebody by chance. The caller has taken the price.</summary>
    public void DrawNewCharacter(DrawDesign drawDesign, Action<Outcome<OvMainCharacter>>? endAction) =>
        SendFor(Request.Post("/CharacterService/Draw").With("drawDesignId", drawDesign.DrawDesignId)
            .Signed("clientDateTime drawDesignId key"), endAction);

    /// <summary>Makes a crew member for nothing; the server allows it only to the accounts that make missions.</summary>
    public void DrawNewMissionCharacter(CharacterDesign design, int level, Action<Outcome<OvMainCharacter>>? endAction) =>
        SendFor(Request.Post("/CharacterService/CreateMissionCharacter").With("characterDesignId", design.CharacterDesignId)
            .With("characterLevel", level).Authorized(), endAction);
}
