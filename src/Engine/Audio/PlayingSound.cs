namespace Quillo.Engine.Audio;

internal readonly record struct PlayingSound(int Id, IVoice Voice);
