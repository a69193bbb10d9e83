namespace Quillo.Game.Sdk.Core.Events.Services;

/// <summary>The player should know something.</summary>
/// <param name="DescString">The text to show.</param>
public sealed record ConfirmWindowEvent(string DescString)
{
    public Action? OKCallback { get; init; }

    /// <summary>"OK" when left out.</summary>
    public string? OKButtonText { get; init; }

    public bool HasCancelButton { get; init; }

    public Action? CancelCallback { get; init; }

    /// <summary>"No" when left out.</summary>
    public string? CancelButtonText { get; init; }

    public bool HasCloseButton { get; init; } = true;

    /// <summary>Asked when the player can read it at last; null for what stays true.</summary>
    public Func<bool>? IsStillTrue { get; init; }
}
