using Quillo.Game.Sounds;
using Quillo.Game.Systems;

namespace Quillo.Game.Home;

/// <summary>Each room has a tune. It goes on where it was when the player left.</summary>
internal static class HomeMusic
{
    public static void Play() => Manager<AudioManager>.Instance.PlayHomeMusic(
        $"Audios/RoomBGM/Room{GlobalSystem<LevelManager>.Instance.CurrentInRoomId}/{SfxNameConst.BGM_home}", goesOn: true);
}
