/*
 * Checks crew members' properties that are derived from, or kept in step with, another property:
 * training steps from JSON, equipment with its ids, and the mark for new members.
 */
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;

namespace Orvane.Model.Tests.Records.Crew;

public sealed class CrewTests
{
    [Fact]
    public void A_finished_training_tells_its_steps()
    {
        // The stat may come as a number or as a name, and both forms occur in one list. Without
        // any text the list is empty and not null.
        OvCharacter member = new() { TrainingDataString = """[{"TrainingStat":2,"Seconds":60},{"TrainingStat":"Hp","Seconds":5}]""" };
        Assert.Equal([new Training(TrainingStat.Attack, 60), new Training(TrainingStat.Hp, 5)], member.TrainingData);
        Assert.Empty(new OvCharacter().TrainingData);
    }

    [Fact]
    public void Equipment_and_its_ids_go_together()
    {
        // Setting the items also sets the ids, in the order of the items and unsorted, and these
        // ids survive writing and reading.
        OvMainCharacter member = new() { EquippedItems = [new OvItem { ItemId = 4 }, new OvItem { ItemId = 2 }] };
        Assert.Equal("4,2", member.ItemIds);
        Assert.Equal([4, 2], OvObject.Deserialize<OvMainCharacter>(member.Serialize())!.EquippedItemIds);
    }

    [Fact]
    public void What_is_new_stays_new_for_the_session()
    {
        // Clearing IsNew leaves IsNewThisSession set, so the second can't be computed from the
        // current value of the first.
        OvCharacter member = new() { IsNew = true };
        member.IsNew = false;
        Assert.True(member.IsNewThisSession);
    }
}
