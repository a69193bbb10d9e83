namespace Quillo.Game.Sdk.Core;

/// <summary>Shows web pages outside of the game.</summary>
public interface IBrowser
{
    void Open(Uri address);
}
