namespace Quillo.Game.Home.Guides;

/// <summary>What a guide of the home follows.</summary>
internal enum GuideTriggerType
{
    /// <summary>The last line of a story.</summary>
    StoryLine = 2,

    /// <summary>A place that was furnished.</summary>
    RoomNode = 3,
}
