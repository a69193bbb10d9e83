namespace Quillo.Game.Net.Push;

/// <summary>Hears what happens on a line.</summary>
public interface IPushListener
{
    void OnOpened();

    void OnClosed();

    /// <summary>The line could not be opened, or the server has refused it.</summary>
    void OnFailed();

    /// <param name="name">What kind of message it is.</param>
    /// <param name="message">Its content.</param>
    void OnMessage(string name, PushMessage message);
}
