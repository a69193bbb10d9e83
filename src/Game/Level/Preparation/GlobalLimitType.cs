namespace Quillo.Game.Level.Preparation;

/// <summary>What ends a level by itself.</summary>
public enum GlobalLimitType
{
    /// <summary>All guests have been served.</summary>
    PeopleNum = 0,

    /// <summary>The clock has run out.</summary>
    TimeOut = 1,
}
