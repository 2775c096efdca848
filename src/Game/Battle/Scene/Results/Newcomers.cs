using Orvane.Game.Home.Crew;
using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>Crew whom a mission has brought. Those who ask in its last words to come along are welcomed after them.</summary>
internal static class Newcomers
{
    public static CharacterDesign[] Of(OvMissionEvent? mission) =>
        [.. (mission?.RewardItems ?? []).Where(static entry => entry.resourceType == CurrencyType.Character)
            .Select(static entry => CharacterManager.Instance.GetCharacterDesignByID(entry.resourceId)).OfType<CharacterDesign>()];

    /// <summary>The action runs when the player has seen them; at once, when there is nobody.</summary>
    public static void Welcome(CharacterDesign[] newcomers, Action? next)
    {
        if (newcomers.Length == 0)
        {
            next?.Invoke();
            return;
        }
        string names = string.Join(", ", newcomers.Select(static newcomer => newcomer.CharacterDesignName));
        bool waits = My.Ship.OvMainCharacters.Any(member => member.RoomId == 0
            && Array.Exists(newcomers, newcomer => newcomer.CharacterDesignId == member.CharacterDesignId));
        string place = waits ? $"\n{CrewTolls.NoBunk}" : "";
        AlertController.ShowAlert(new("SURPRISE!".Translate(),
            $"{"New members have joined your crew!".Translate()}\n\n<color=yellow>{names}</color>{place}", CloseAction: next,
            Sprite: newcomers[0].ProfileSprite));
    }
}
