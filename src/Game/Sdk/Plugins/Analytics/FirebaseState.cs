namespace Quillo.Game.Sdk.Plugins.Analytics;

/// <summary>Whether the analytics service can work. Until then, all that is sent there is lost.</summary>
public sealed class FirebaseState
{
    private volatile bool _isInitialized;

    /// <summary>May be set on any thread.</summary>
    public bool Initialized
    {
        get => _isInitialized;
        set => _isInitialized = value;
    }
}
