using Orvane.Game.Home.Crew;
using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>Crew whom a mission has brought.</summary>
internal static class Newcomers
{
    public static CharacterDesign[] Of(OvMissionEvent? mission) =>
        [.. (mission?.RewardItems ?? []).Where(static entry => entry.resourceType == CurrencyType.Character)
            .Select(static entry => CharacterManager.Instance.GetCharacterDesignByID(entry.resourceId)).OfType<CharacterDesign>()];

    public static void Welcome(CharacterDesign[] newcomers)
    {
        if (newcomers.Length == 0) return;
        string names = string.Join(", ", newcomers.Select(static newcomer => newcomer.CharacterDesignName));
        bool waits = My.Ship.OvMainCharacters.Any(member => member.RoomId == 0
            && Array.Exists(newcomers, newcomer => newcomer.CharacterDesignId == member.CharacterDesignId));
        string place = waits ? $"\n{CrewTolls.NoBunk}" : "";
        AlertController.ShowAlert(new("SURPRISE!".Translate(),
            $"{"New members have joined your crew!".Translate()}\n\n<color=yellow>{names}</color>{place}",
            Sprite: newcomers[0].ProfileSprite));
    }
}
