namespace Quillo.Engine.Audio;

/// <summary>A sound or a piece of music that the game has asked for.</summary>
public readonly record struct SoundRequest(string Name, bool Loop, float Volume);
