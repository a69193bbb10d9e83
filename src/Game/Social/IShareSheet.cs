namespace Quillo.Game.Social;

/// <summary>Hands a text to whatever the player shares things with.</summary>
public interface IShareSheet
{
    void Share(string text);
}
