namespace Quillo.Game.UI.Windows;

/// <summary>What opening a window by its path does to the one below it.</summary>
public enum UIWindowType
{
    /// <summary>Takes the place of the window below, unless the two are friends.</summary>
    Normal = 0,

    /// <summary>Lies over whatever is open.</summary>
    PopupTip = 1,

    /// <summary>Never stacked, and never closed by the stack.</summary>
    Fixed = 2,
}
