namespace Orvane.Model.Shared.Wire;

/// <summary>The three texts of a date. All of them hold whole seconds.</summary>
public enum DateForm
{
    /// <summary>An XML date-time, with "Z" when the value is marked as UTC. A text that is none fails the record.</summary>
    Xml,

    /// <summary>"2021-05-06T07:08:09"; a text that can't be read keeps the value that the property had.</summary>
    Sortable,

    /// <summary>As sortable, but the origin date is the empty text, and a text that can't be read fails the record.</summary>
    Origin,
}
