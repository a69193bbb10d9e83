namespace Quillo.Game.Social;

/// <summary>Hands a text or a picture to whatever the player shares things with.</summary>
public interface IShareSheet
{
    void Share(string text);

    /// <param name="text">Goes with the picture.</param>
    /// <param name="jpeg">The content of the picture's file.</param>
    /// <exception cref="IOException">The picture can't be written.</exception>
    void Share(string text, byte[] jpeg);
}
