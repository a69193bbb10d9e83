namespace Quillo.Server;

/// <summary>The faults that one may ask for by name.</summary>
public enum ServerFault
{
    None,
    Offline,
    Hung,
    Slow,
    Cut,
    Spoilt,
}
