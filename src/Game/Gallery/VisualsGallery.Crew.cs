using Orvane.Game.Visuals.Crew;

namespace Orvane.Game.Gallery;

public sealed partial class VisualsGallery
{
    private static readonly (string Who, string Thing)[] OwnThings =
    [
        ("ilu-ven", "watering-can"), ("grutt-the-neat", "iron"), ("dora-flint", "book"), ("bram-tallow", "candle"), ("una-wick", "ladle"),
        ("hatstand", "hanger"), ("brakka-teapot", "teapot"), ("nia-corrigan", "bottle"),
        ("skarn-daisychain", "flowers"), ("second-violin", "violin"), ("jory-latch", "key"), ("hrolg-evenhand", "card"),
        ("tobias-ember", "match"), ("mina-dray", "receipt"), ("the-postmistress", "letter"), ("old-marrowbone", "cake"),
        ("marshal-nobody", "baton"), ("grandmother-korrun", "needles"), ("the-lamplighter", "lantern"),
        ("aunt-perpetua", "umbrella"), ("customs-officer", "stamp"), ("deckhand", "mop"), ("regular", "stool"), ("drummer", "stick"),
        ("dust-mouse", "cheese"), ("the-cat", "fish"),
    ];

    private void ShowCrew()
    {
        SceneObject people = Tiles(new(76, 76)).Object;
        Add("pim-ostler", "stands", person => person.Each(part => part.ShowStandard()));
        Add("ilu-ven", "walks", person => person.Move(part => part.ShowWalkNew()));
        Add("grutt-the-neat", "runs", person => person.Move(part => part.ShowRunNew()));
        Add("kettle-nine", "works", person => person.Move(part => part.ShowActionNew()));
        Add("captain-meridian-4", "looks left", person => person.LookLeft());
        Add("una-wick", "wool cap", person => person.Wear("crew/hat/wool-cap", ItemSubType.EquipmentHead));
        Add("captain-emberfall-1", "hat, left", person =>
        {
            person.LookLeft();
            person.Wear("crew/hat/second-best-hat", ItemSubType.EquipmentHead);
        });
        Add("pim-ostler", "blaster", person => person.Wear("item/weapon/blaster/16", ItemSubType.EquipmentWeapon));
        Add("pim-ostler", "the same, left", person =>
        {
            person.LookLeft();
            person.Wear("item/weapon/blaster/16", ItemSubType.EquipmentWeapon);
        });
        Add("una-wick", "drill", person => person.Hold("powerDrill"));
        Add("una-wick", "drill, left", person =>
        {
            person.LookLeft();
            person.Hold("powerDrill");
        });
        Add("ilu-ven", "extinguisher", person => person.Hold("extinguisher"));
        Add("grutt-the-neat", "pistol", person => person.Hold("CharacterWeapons_IronLaserGun"));
        Add("mokk-softstep", "glove", person => person.Hold("gauntlet_lv1"));
        foreach (string weapon in new[] { "gear/stapler", "weapon/wrench", "weapon/plasma-blade", "weapon/heavy-rifle" })
        {
            Add("vey-oru", weapon.Split('/')[1], person => person.Wear($"item/{weapon}/16", ItemSubType.EquipmentWeapon));
            Add("vey-oru", "in the hand", person =>
            {
                person.Wear($"item/{weapon}/16", ItemSubType.EquipmentWeapon);
                person.Hold($"item/{weapon}/16");
            });
        }
        foreach ((string who, string thing) in OwnThings) Add(who, thing, person => person.Hold($"crew/hand/{thing}"));
        Add("fenn-harrow", "chosen", person => person.Each(part => part.SetOutlineColor(Color.White)));
        Add("fenn-harrow", "lent", person => person.Each(part => part.SetOutlineColor(new(0, 1, 0))));
        Add("fenn-harrow", "hurt", person => person.Each(part => part.Object.Get<SpriteOutline>()!.SetBleedValue(0.8f)));
        Add("fenn-harrow", "golden", person => person.Each(part => part.EnableGoldenEffect(true)));
        Add("fenn-harrow", "tinted", person => person.Each(part => part.EnableTintWhiteEffect(true)));
        Add("fenn-harrow", "power ready",
            person => person.Each(part => part.SetFlashyEffect(enable: true, Stage.Templates.FindMaterial("PowerReady"))));
        Add("fenn-harrow", "transparent", person => person.Object.Alpha = 0.4f);

        void Add(string who, string caption, Action<SamplePerson> show)
        {
            SamplePerson person = Stage.Templates.Create("SamplePerson", people).Get<SamplePerson>()!;
            person.Be(who, caption);
            show(person);
        }
    }
}
