namespace Quillo.Game.Sharing;

/// <summary>The folder in which the player keeps pictures.</summary>
public interface IPictureAlbum
{
    /// <summary>Adds a picture; one that is there already stays.</summary>
    /// <param name="name">What it shows, in the player's language.</param>
    /// <param name="picture">The content of a PNG or JPEG file.</param>
    /// <exception cref="IOException">The disk is full or can't be written to.</exception>
    /// <exception cref="UnauthorizedAccessException">The folder is not the player's.</exception>
    void Save(string name, byte[] picture);
}
