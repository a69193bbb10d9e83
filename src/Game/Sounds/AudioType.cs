/*
 * Decides in AudioManager.LoadAudio which folder a name is looked up in.
 */
namespace Quillo.Game.Sounds;

public enum AudioType
{
    MUSIC = 0,
    SOUND = 1,
}
