using Orvane.Game.Entities;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Merging;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Startup.Files;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.Home.Scene.Deeds;

/// <summary>The two crew members of a bedroom become one, and somebody new steps forward.</summary>
public sealed class CrewMerging : HomePart<CrewMerging>
{
    private static readonly string[] mergeAnimations = ["Character-combine-animation1", "characters-combine-animation2", "Fire2"];

    public void RequestPrestigeMerge()
    {
        if (EntityPicture.Of<RoomMainEntity>(Display.selectedObject) is not { Pair: { } pair } room) return;
        string? refusal = !room.CharactersLevelsValidForPrestige ? "Both crews must be level {HighestLevel} in order to be merged."
            : !room.CharactersRarityNotSpecial ? "Special crews cannot be merged!"
            : !room.CharactersRarityNotMaxRank ? "Legendary crews cannot be merged!"
            : !room.CharactersRarityValidForPrestige ? "Both crews must be of the same rarity in order to be merged."
            : pair.Locked is { } favourite ? "{0} is a favorite of yours and locked. Unlock them first.".Translate(favourite.CharacterName)
            : null;
        if (refusal != null) AlertController.ShowAlert("Prestige".Translate(), refusal.Translate(), isError: true);
        else
        {
            RoomPrice price = RoomPrice.OfGrowth(room.PrestigeCost, 0);
            AlertController.Ask(CrewTolls.Merge(pair, My.Place.Facilities.HasCopies), "Prestige".Translate(), QuestionBefore(pair, price),
                () => AttemptPrestigeMerge(pair, price), countdown: Countdown);
        }
    }

    /// <summary>Who retires, for what price, and who comes of it when.</summary>
    private static string QuestionBefore(CrewPair pair, RoomPrice price)
    {
        OvResourceGroup cost = price.Main!;
        string question = "Do you want to spend {0} {1} and merge both crews to create a Higher being? This action cannot be reverted."
            .Translate(cost.quantity.ToAmountString(), cost.GetRewardName());
        string pupil = ItemManager.Instance.RarityEnumString(pair.PupilRarity, userReadable: true);
        TimeSpan time = CrewGrowth.MergeTime(pair.PupilRarity);
        return $"""
            <color=yellow>{pair.First.CharacterName}, {pair.Second.CharacterName}</color>
            {question}
            {"Their best pupil ({0}, level {2}) comes in {1}.".Translate(pupil, time, CrewGrowth.PupilLevel)}
            """;
    }

    /// <summary>Merges those whom the question has named, whoever stands in the room by now.</summary>
    private void AttemptPrestigeMerge(CrewPair pair, RoomPrice price) => price.Raise(this, () =>
    {
        if (pair is { First: OvMainCharacter first, Second: OvMainCharacter second }) StartPrestigeMerge(first, second, price);
    });

    private void StartPrestigeMerge(OvMainCharacter first, OvMainCharacter second, RoomPrice price)
    {
        Display.ToggleUIGreyScreen(true);
        price.Take();
        CharacterManager.Instance.PrestigeCharacters(first.CharacterId, second.CharacterId, this.WhileHere<OvMainCharacter>(ended =>
        {
            if (ended.Value is { } merged)
            {
                AlertController.StartAssetDownload(FilesOfMerge(merged),
                    endAction: _ => CrewMergeSceneController.Enter(new CrewMerge(first, second)), showBlackOverlay: true);
                return;
            }
            price.Return();
            Display.ToggleUIGreyScreen(false);
            AlertController.ShowFailure(ended);
        }));
        Display.Deselect();
    }

    private static HashSet<int> FilesOfMerge(OvMainCharacter merged)
    {
        HashSet<int> files = merged.CharacterDesign is { } design
            ? CharacterManager.Instance.GetRequiredFileIDStackForCharacterDesign(design, characterSpritesOnly: false,
                includeActionSprites: true) : [];
        IEnumerable<SpriteDesign?> frames = mergeAnimations.SelectMany(static key =>
            AnimationManager.Instance.GetAnimationByKey(key)?.AnimationSprites ?? []);
        files.UnionWith(frames.Append(SpriteManager.GetSpriteByKey("CharactersBreedingTube")).OfType<SpriteDesign>()
            .Where(static sprite => !sprite.IsDrawn).Select(static sprite => sprite.ImageFileId));
        return files;
    }
}
