namespace Quillo.Game.Level.Guides;

/// <summary>Which guides levels show.</summary>
public enum GameGuideActionType
{
    /// <summary>Each once.</summary>
    Normal = 0,

    /// <summary>Each time.</summary>
    Unlimit = 1,

    /// <summary>Only those that tell why a level is lost.</summary>
    Ignore = 2,
}
