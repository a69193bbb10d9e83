using Quillo.Engine.Drawing;

namespace Quillo.Game.UI.Notices;

/// <summary>What the common notice says and offers.</summary>
public sealed record NoticeUIData
{
    /// <summary>Stands on the ribbon of a notice without a picture. Most tell something.</summary>
    public string Title { get; init; } = UIMsgBoxController.COMMON_TITLE_MSG;

    /// <summary>The text in the player's language.</summary>
    public string DescString { get; init; } = "";

    /// <summary>With a picture the notice is a small sheet: a heading, a line, and what the cat has to do with it.</summary>
    public NoticePicture Picture { get; init; }

    /// <summary>What the cat looks up to with <see cref="NoticePicture.Money"/>.</summary>
    public Sprite? Money { get; init; }

    /// <summary>Stands above the text of a notice with a picture.</summary>
    public string Heading { get; init; } = "";

    /// <summary>Runs at a tap on OK, before the notice closes.</summary>
    public Action? OKCallback { get; init; }

    /// <summary>"OK" when left out.</summary>
    public string? OKButtonText { get; init; }

    public bool HasCancelButton { get; init; }

    public Action? CancelCallback { get; init; }

    /// <summary>"No" when left out.</summary>
    public string? CancelButtonText { get; init; }

    public bool HasCloseButton { get; init; } = true;

    /// <summary>Closes at once instead of popping away.</summary>
    public bool NoTweenClose { get; init; }

    /// <summary>The main windows ignore the back key while the notice is there, and so does its only button.</summary>
    public bool IsLockSystemBack { get; init; }

    /// <summary>Lies above all windows.</summary>
    public bool IsHighSortingOrder { get; init; }
}
