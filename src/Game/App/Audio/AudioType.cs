/*
 * Tells music from sounds, each by a fixed number.
 */
namespace Quillo.Game.App.Audio;

public enum AudioType
{
    MUSIC = 0,
    SOUND = 1,
}
