namespace Orvane.Model.Shared.Enums;

public enum MessageType
{
    Public,
    Private,
    System,
    Alliance,
    Moments,
    Market,
    Catalog,
    Battle,
    Tournament,
    Mission,
    Task,
    Global,
    NoviceTask,
}
