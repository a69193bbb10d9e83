using Quillo.Game.Sounds;
using Quillo.Game.Systems;

namespace Quillo.Game.Home;

/// <summary>Each room has a tune, which goes on while the player looks at the map.</summary>
internal static class HomeMusic
{
    public static void Play() => Manager<AudioManager>.Instance.PlayHomeMusic(
        $"Audios/RoomBGM/Room{GlobalSystem<LevelManager>.Instance.CurrentInRoomId}/{SfxNameConst.BGM_home}");
}
