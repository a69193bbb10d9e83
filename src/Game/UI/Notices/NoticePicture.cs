namespace Quillo.Game.UI.Notices;

/// <summary>What the cat does on a small notice. Each is called like its object in the template.</summary>
public enum NoticePicture
{
    None,
    Network,
    Disk,
    Save,
    Star,
    Coin,

    /// <summary>That of the Food Street, which is another in each of its parts.</summary>
    Money,
}
