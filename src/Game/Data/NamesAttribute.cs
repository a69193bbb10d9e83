namespace Quillo.Game.Data;

/// <summary>
/// Says what the cells of a column name, as in <c>[Level] public int UnlockLevel</c>. The game itself never asks; the check
/// of the content finds cells that name nothing, and what was probably meant. In a column of ids, 0 and -1 stand for none.
/// </summary>
/// <param name="pattern">The whole name: "*" stands for the cell, "{Column}" for another one of its row or of the rows around it.</param>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field, AllowMultiple = true)]
public abstract class NamesAttribute(string pattern = "*") : Attribute
{
    public string Pattern => pattern;

    /// <summary>Only where another column holds something: "Type=1,5" or "Type!=1". Lists are compared place by place.</summary>
    public string When { get; init; } = "";
}
