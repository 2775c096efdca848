namespace Orvane.Game.Home.Crew;

/// <summary>Crew who were won or sent, not hired.</summary>
internal static class Newcomers
{
    public static CharacterDesign[] Of(IEnumerable<OvResourceGroup>? gains) =>
        [.. (gains ?? []).Where(static entry => entry.resourceType == CurrencyType.Character)
            .Select(static entry => CharacterManager.Instance.GetCharacterDesignByID(entry.resourceId)).OfType<CharacterDesign>()];

    public static void Welcome(CharacterDesign[] newcomers)
    {
        if (newcomers.Length == 0) return;
        string names = string.Join(", ", newcomers.Select(static newcomer => newcomer.CharacterDesignName));
        IEnumerable<string> places = newcomers.SelectMany(static newcomer => My.Ship.OvMainCharacters
            .Where(member => member.CharacterDesignId == newcomer.CharacterDesignId).TakeLast(1)).Select(Jobs.TellPlace).Distinct();
        AlertController.ShowAlert(new("SURPRISE!".Translate(),
            $"{"New members have joined your crew!".Translate()}\n\n<color=yellow>{names}</color>\n{string.Join('\n', places)}".TrimEnd(),
            Sprite: newcomers[0].ProfileSprite));
    }
}
