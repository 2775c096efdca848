using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.League;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Veterans who, with the right fragments, become somebody else.</summary>
internal static class FusionAnswers
{
    [Serves("/WebApi/CompositeService/GetCharacterCompositeDesigns")]
    private static ChinaCharacterCompositeData GetFusions(Player player) =>
        new() { CharacterCompositeDesigns = [.. player.World.Tables.All<ChinaCharacterCompositeDesign>()] };

    /// <param name="argument">The veteran's id.</param>
    [Serves("/WebApi/CompositeService/CharacterComposite", Root = "Fusion")]
    private static Reply Fuse(Player player, int argument, int characterCompositeDesignId)
    {
        ChinaCharacterCompositeDesign fusion = player.World.Get<ChinaCharacterCompositeDesign>(characterCompositeDesignId);
        OvMainCharacter veteran = player.Get<OvMainCharacter>(argument);
        if (!fusion.Takes(veteran) || veteran.IsFavourite) throw new Refusal("Nobody new can come of this one.");
        OvMainItem fragments = (OvMainItem)player.Pay(new(CurrencyType.Item, fusion.FragmentAmount, fusion.FragmentItemDesignId));
        player.Delete(veteran);
        OvMainCharacter newcomer = Shipyard.TakeAboard(player, fusion.NewCharacterDesignId);
        return new(new CharacterComposite
        {
            OldCharacterId = $"{veteran.CharacterId}",
            OldCharacterItemIds = veteran.ItemIds,
            FragmentItemId = $"{fragments.ItemId}",
            FragmentItemQuantity = fragments.Quantity,
            Character = newcomer,
        });
    }
}
