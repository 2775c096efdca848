namespace Orvane.LocalServer;

/// <summary>Marks the method that answers a page of all activities.</summary>
internal sealed class ServesLiveAttribute(LivePage page) : ServesEachAttribute
{
    public override IEnumerable<ServesAttribute> Marks => LiveForm.All.SelectMany(form => PathsOf(form).Select(path =>
        new ServesAttribute(path) { Anonymous = page == LivePage.Table, Subject = form }));

    private string[] PathsOf(LiveForm form) => page switch
    {
        LivePage.Table => [form.Table],
        LivePage.State => [form.State],
        LivePage.Take => form.Take,
        _ => form.MakeUp == "" ? [] : [form.MakeUp],
    };
}
