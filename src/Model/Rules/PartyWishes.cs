namespace Orvane.Model.Rules;

/// <summary>The wishes of a guest at the star party. They come true one after the other, once all choices are made.</summary>
public static class PartyWishes
{
    /// <summary>From this place on the guest picks one of the rewards.</summary>
    public const int FirstChoice = 8;

    /// <summary>The wishes before it bring the same to everybody.</summary>
    public const int Fixed = FirstChoice - 1;

    /// <summary>No reward is left to pick.</summary>
    public static bool AreChosen(IEnumerable<(int Id, int Place)> wishes, IEnumerable<int> picked) =>
        !wishes.Where(static wish => wish.Place >= FirstChoice).Select(static wish => wish.Id).Except(picked).Any();

    /// <summary>The one that comes true next; 0 when all have.</summary>
    public static int Next(IEnumerable<(int Id, int Place)> wishes, IEnumerable<int> granted) =>
        wishes.Select(static wish => wish.Id).Except(granted).FirstOrDefault();
}
