namespace Quillo.Game.Net.Push;

/// <summary>A line to a server. It never comes back by itself once it is closed.</summary>
public interface IPushLine
{
    bool IsOpen { get; }

    void Close();

    /// <summary>Asks something.</summary>
    /// <param name="name">The name of the request.</param>
    /// <param name="body">The request, enciphered.</param>
    /// <param name="isGzip">Whether it is compressed below the cipher.</param>
    /// <param name="answered">Gets the answer, on whatever thread; nothing when none comes.</param>
    void Ask(string name, byte[] body, bool isGzip, Action<PushMessage> answered);
}
