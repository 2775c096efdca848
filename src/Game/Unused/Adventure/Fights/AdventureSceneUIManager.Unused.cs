namespace Orvane.Game.Adventure.Fights;

public sealed partial class AdventureSceneUIManager
{
    /// <summary>After the last sort comes the first.</summary>
    public void NextSortCrew()
    {
        SoundManager.Click();
        CurrentSort++;
        SortCrewList();
    }
}
