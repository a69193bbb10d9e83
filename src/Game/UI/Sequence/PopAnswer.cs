using Quillo.Game.Popups.Sequence;

namespace Quillo.Game.UI.Sequence;

/// <summary>How many windows a step of <see cref="PopUIManager"/> opens one after another, or why it opens none.</summary>
public readonly record struct PopAnswer(int Windows, string Reason)
{
    public bool IsOpened => Windows > 0;

    public static implicit operator PopAnswer(bool isOpened) => new(isOpened ? 1 : 0, isOpened ? "opened" : "has nothing to show");

    /// <summary>A reason stands for a step that passes on.</summary>
    public static implicit operator PopAnswer(string reason) => new(0, reason);

    public static PopAnswer FromBoolean(bool isOpened) => isOpened;

    public static PopAnswer FromString(string reason) => reason;
}
