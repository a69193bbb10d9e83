namespace Quillo.Game.UI.Notices;

/// <summary>What a message box says and offers. Texts are keys or plain texts; one left out stays as the template has it.</summary>
public sealed class PopupInfo
{
    public string? Title { get; init; }

    public string? Content { get; init; }

    public string? TxtOk { get; init; }

    public string? TxtCancel { get; init; }

    /// <summary>Nobody stands beside it and worries.</summary>
    public bool IsGoodNews { get; init; }

    public bool ShowCancel { get; init; }

    public bool ShowClose { get; init; } = true;

    /// <summary>Whether the back key closes the box.</summary>
    public bool CanBackClose { get; init; } = true;

    public Action? OnButtonOk { get; init; }

    /// <summary>For the cancel button and the close button.</summary>
    public Action? OnButtonCancel { get; init; }

    /// <summary>The atlas of the picture, when it has no path of its own.</summary>
    public string? AtlasName { get; init; }

    public string? ImgName { get; init; }

    /// <summary>The picture's own path.</summary>
    public string? ImgPath { get; init; }

    /// <summary>How much there is of what the picture shows. No box has a place for it yet.</summary>
    public string? TxtCount { get; init; }
}
