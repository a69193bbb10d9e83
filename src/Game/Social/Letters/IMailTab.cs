using Quillo.Engine.Objects;

namespace Quillo.Game.Social;

/// <summary>What a tab of the mail box lists.</summary>
internal interface IMailTab
{
    /// <summary>An event after which there may be other things in it.</summary>
    string ChangedEvent { get; }

    /// <summary>What takes the list's place, as a child of the window's board; null while there is something to list.</summary>
    string? Substitute { get; }

    /// <summary>Asks the game server what is new.</summary>
    void Request();

    /// <summary>Makes a row for each thing, the first one highest.</summary>
    void AddRows(SceneObject list);
}
