namespace Orvane.LocalServer;

/// <summary>What games can ask of an activity.</summary>
internal enum LivePage
{
    Table,
    State,
    Take,
    MakeUp,
}
