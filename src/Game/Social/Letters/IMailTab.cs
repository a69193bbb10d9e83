using Quillo.Engine.Objects;

namespace Quillo.Game.Social.Letters;

/// <summary>What a tab of the mail box lists.</summary>
internal interface IMailTab
{
    /// <summary>The events after which there may be other things in it.</summary>
    IReadOnlyList<string> ChangedEvents { get; }

    /// <summary>All things in it, the first one highest.</summary>
    IReadOnlyList<string> Ids { get; }

    /// <summary>What the window shows in place of an empty list: the name of a child of its board.</summary>
    string Substitute { get; }

    /// <summary>Asks the game server what is new.</summary>
    void Request();

    /// <summary>Makes the row of a thing at the end of the list. All that is seen of it is in a child called "Row".</summary>
    SceneObject AddRow(SceneObject list, string id);
}
