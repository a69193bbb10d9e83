using Quillo.Game.Popups.Sequence;

namespace Quillo.Game.UI.Sequence;

/// <summary>Whether a step of <see cref="PopUIManager"/> has opened something, or why it has not.</summary>
public readonly record struct PopAnswer(bool IsOpened, string Reason)
{
    public static implicit operator PopAnswer(bool isOpened) => new(isOpened, isOpened ? "opened" : "has nothing to show");

    /// <summary>A reason stands for a step that passes on.</summary>
    public static implicit operator PopAnswer(string reason) => new(false, reason);

    public static PopAnswer FromBoolean(bool isOpened) => isOpened;

    public static PopAnswer FromString(string reason) => reason;
}
